using Quarvel.Client.App;
using Quarvel.Client.Battle;
using Quarvel.Client.Kit;
using Quarvel.Client.Lobby;
using Quarvel.Engine;
using Quarvel.Simulation;

namespace Quarvel.Desktop.TestScenes;

/// The screens before and after a battle, each by a key: 1 a duel won, 2 a draw, 3 a ranked victory with a pack, 4 the search, 5 the wait, 6 a defeat, 7 one that cost nothing, 8 a casual victory, 9 a lesson's.
[TestScene("battle-screens")]
internal sealed class BattleScreensScene : Component
{
    private bool _isBuilt;

    protected override void OnCreated()
    {
        _ = GameConfigDatabase.Instance;
        _ = GameSingleton.Instance;
        Player.Me = new("Morvane", 431) { countryCode = "fr", playerAvatarData = new() { avatarIndex = 9 } };
        Player.Me.arenaData!.Init(2);
        RoadmapLocalData.Now.Init(431, 10);
        SceneObject.Create("Camera").Add<Camera>();
    }

    protected override void OnUpdate()
    {
        if (!_isBuilt) Show(1);
        _isBuilt = true;
        for (var key = 1; key <= 9; key++)
            if (Keys.Typed.Contains((char)('0' + key))) Show(key);
    }

    private static void Show(int screen)
    {
        MessageBus.Publish(new ClearAllPopups());
        var end = End(screen);
        BattleSetup.Coming = new() { IsOffline = screen != 3, Opponent = end.opponentData };
        if (screen == 4) PopupManager.Instance.ShowPopup(PopupType.SearchOpponentPopup);
        else if (screen == 5) PopupManager.Instance.ShowPopup(PopupType.PrepareBattlePopup);
        else PopupManager.Instance.ShowEndGamePopup(end);
    }

    private static EndGamePopupData End(int screen)
    {
        var end = new EndGamePopupData
        {
            state = screen switch { 2 => GameState.Draw, 6 or 7 => GameState.Lose, _ => GameState.Win }, isTestData = true, isTutorialOver = screen != 9,
            isPlayWithFriend = screen == 1, gameplayScoreMode = screen is 7 or 8 ? GameplayScoreMode.Playground : GameplayScoreMode.Ranking,
            myData = Player.Me, opponentData = new("Tilda", 420) { userId = screen == 3 ? "tilda-of-the-mill" : null, countryCode = "se", playerAvatarData = new() { avatarIndex = 21 } },
            trophyBefore = 431, trophyAfter = 431, trophyThreshold = 600,
        };
        return screen switch
        {
            3 or 9 => end with { trophyBefore = 401, winRewardData = new(2, 1, 15) },
            6 => end with { trophyBefore = 458 },
            8 => end with { drumStickBefore = 2, drumStickAfter = 3, winRewardData = new(-1, 1, 0) },
            _ => end,
        };
    }
}
