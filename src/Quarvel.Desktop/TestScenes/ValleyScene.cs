using Quarvel.Art.Interface;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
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
        var camera = SceneObject.Create("Camera").Add<Camera>();
        var root = SceneObject.Rect("Canvas");
        root.Add<Canvas>().Camera = camera;
        var screen = root.With(SceneObject.Rect("Screen"));
        screen.RectTransform.Sized(720, 1280);
        for (var i = 1; i <= 10; i++)
        {
            var arena = i;
            var sign = screen.Sign("Arena" + i, Meaning.Neutral, 190 + (i - 1) % 2 * 340, 900 - (i - 1) / 2 * 100, 320);
            sign.Caption().Set("Arena" + i);
            sign.Clicked += () => GoHome(arena);
        }
        var russian = screen.Sign("Russian", Meaning.Neutral, 360, 300, 320);
        russian.Caption().Set("Russian");
        russian.Clicked += () => GameSingleton.Instance.ReadWriteDataSetting.SetLanguageSetting((int)LANGUAGE_KEY.RU);
        root.Enter();
    }

    private static void GoHome(int arena)
    {
        var game = GameSingleton.Instance;
        game.TutorialManager.TutorialOver = true;
        CacheTool.myData = new("Morvane", 1962) { countryCode = "fr", gold = 12480, gem = 365 };
        CacheTool.myData.arenaData!.Init(arena);
        CacheTool.myData.SetCurrentLevel(new(12, 30));
        CacheTool.roadmapLocalData.Init(1962, 12);
        CacheTool.casualModeLocalData.currentChickenWing = 3;
        CacheTool.endBattleInfo = new() { isWin = true, isIncreseTrophy = true, isIncreseGold = true, winTrophyValue = 30 };
        game.UserOfferManager.UpdateOfferDataFromServer([.. Enumerable.Range(0, 3).Select(i => new OfferData { offerId = i, endOfferTime = DateTime.UtcNow.AddHours(44 - i * 20).Ticks })]);
        MessageBus.Publish(new LoadSceneEvent(SceneName.LobbyScene));
    }
}
