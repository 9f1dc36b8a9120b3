using Quarvel.Client.App;
using Quarvel.Client.Lobby;
using Quarvel.Client.Net;
using Quarvel.Client.Shop;
using Quarvel.Engine;
using Quarvel.Protocol;

namespace Quarvel.Desktop.TestScenes;

/// Home in each arena, after a won battle and with offers.
[TestScene("valley")]
internal sealed class ValleyScene : Component
{
    protected override void OnCreated()
    {
        FirstLoadingScene.WakeAll();
        Timers.AfterFrames(2, Build);
    }

    private static void Build()
    {
        var root = TestScreen.Canvas();
        root.Screen().Menu(900,
        [
            .. GameSingleton.Instance.GameConfigManager.arenaConfig.dataArray.Select(row => ("Arena" + row.Arena, (Action)(() => GoHome(row.Arena)))),
            ("Russian", () => GameSingleton.Instance.ReadWriteDataSetting.SetLanguageSetting((int)LANGUAGE_KEY.RU)),
        ]);
        root.Enter();
    }

    private static void GoHome(int arena)
    {
        var game = GameSingleton.Instance;
        game.TutorialManager.TutorialOver = true;
        Player.Me = new("Morvane", 1962) { countryCode = "fr", gold = 12480, gem = 365, matchCount = 40 };
        Player.Me.arenaData!.Init(arena);
        Player.Me.SetCurrentLevel(new(12, 30));
        RoadmapLocalData.Now.Init(1962, 12);
        CasualModeLocalData.Now.currentChickenWing = 3;
        EndBattleInfo.Last = new() { isWin = true, isIncreseTrophy = true, isIncreseGold = true, winTrophyValue = 30, winRewardData = new(-1, 1, 150) };
        game.UserOfferManager.UpdateOfferDataFromServer([.. Enumerable.Range(0, 3).Select(i => new OfferData { offerId = i, endOfferTime = DateTime.UtcNow.AddHours(44 - i * 20).Ticks })]);
        MessageBus.Publish(new LoadSceneEvent(SceneName.LobbyScene));
    }
}
