using System.Collections;
using Quarvel.Client.App;
using Quarvel.Client.Cards;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;
using Quarvel.Client.Shop;

namespace Quarvel.Client.Lobby;

/// The lobby comes when its place and its hero are painted; the scene before it stays until then.
internal static class LobbyEntrance
{
    private const float Patience = 10;

    /// What stands at home whoever lives there. It is built here, and only enters the lobby.
    private static readonly string[] Home = ["Prefabs/Lobby/BattleTab", .. new[] { "PlayerInfor", "TutorialRoadBar", "Function Bar", "Signpost", "ChestGroup" }.Select(part => "Prefabs/Popups/BattleTab/" + part)];

    public static string Sight => "GUI/LobbyBackground/Arena" + Player.Me.Arena;

    /// Who stands there. It may be asked before the sheets are read, which name everybody's first deck.
    public static int Hero => GameSingleton.Instance.CardManager is var cards && cards.GetCardDeckData(cards.GetCurrentDeckId(), false) is { } deck ? deck.HeroId : 0;

    /// Nobody is sold anything before his first battle.
    public static bool HasOffers => GameSingleton.Instance.TutorialManager.TutorialOver && Player.Me.GetMatchCount() > 0;

    /// Whoever is about to come home may have it begin while he looks at something else.
    public static IEnumerator Prepare()
    {
        // Only the developers' lobby comes before the sheets are read, and waits for nothing.
        if (!GameSingleton.Instance.GameConfigManager.IsInit) yield break;
        var (sight, hero, asked) = (Resources.LoadInBackground<Sprite>(Sight), Resources.LoadInBackground<FigureSheet>(GamePictures.Stage(Hero)), Time.UnscaledNow);
        if (HasOffers) PopupManager.Instance.OrderOfferPopups();
        var isStart = Scenes.Running.Name == nameof(SceneName.FirstScene);
        List<SceneObject> parts = [];
        foreach (var part in Home)
        {
            // Who still looks at something else sees no frame grow long.
            if (!IsAwaited) yield return null;
            parts.AddRange(Pool.Warm(part, 1));
        }
        if (!GameSingleton.Instance.TutorialManager.TutorialOver) parts.Select(part => part.Get<TutorialRoadBar>()).OfType<TutorialRoadBar>().First().InitNormal();
        if (!IsAwaited && EndBattleInfo.Last.isWin) ExpectPopups();
        // The bars above and below are parts of the scene itself; this one is only looked at.
        Image[] signs = [.. parts.Append(Templates.Build("Scenes/LobbyScene")!).SelectMany(part => part.Children).SelectMany(part => part.GetAllInChildren<Image>())];
        while (!(signs.Count(sign => !sign.IsPainted) == 0 && sight.IsDone && hero.IsDone) && Time.UnscaledNow - asked < Patience)
        {
            // The street is alive by itself.
            if (!isStart && IsAwaited) WaitingFlames.Tend();
            yield return null;
        }
        if (isStart && IsAwaited)
        {
            MessageBus.Publish(new RequestScreenFadeIn());
            yield return Wait.Seconds(ScreenFade.DarkenSeconds);
        }
        // What the last battle left lying about would stay for the evening.
        if (!IsAwaited || Scenes.Running.Name != nameof(SceneName.Gameplay)) yield break;
        // The curtain has to be seen first.
        yield return null;
        FreedMemory.GiveBack();
        // The scene's own work gets a frame of its own.
        yield return null;
    }

    /// A victory may lead on to a postcard, or to the next gift on the road.
    private static void ExpectPopups()
    {
        var isLearning = !GameSingleton.Instance.TutorialManager.TutorialOver;
        if (isLearning ? TutorialLocalData.Now.GetTutorialBattleIndex() >= TutorialRoadBar.totalBattle - 1 : Player.Me.arenaData?.RankDiff() is not (0 or null)) ChangeArenaPopup.Expect();
        else if (!isLearning) RoadmapPopup.Expect(Player.Me.Arena);
    }

    private static bool IsAwaited => GameSceneLoader.Instance.currentScene == SceneName.LobbyScene;
}
