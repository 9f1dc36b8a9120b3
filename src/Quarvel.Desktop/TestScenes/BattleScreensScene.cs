using Quarvel.Client.App;
using Quarvel.Client.Battle;
using Quarvel.Client.Kit;
using Quarvel.Client.Lobby;
using Quarvel.Engine;
using Quarvel.Simulation;

namespace Quarvel.Desktop.TestScenes;

/// The screens before and after a battle, each by a key: 1 victory, 2 draw, 3 a ranked victory with a pack, 4 the search, 5 the wait.
[TestScene("battle-screens")]
internal sealed class BattleScreensScene : Component
{
    private bool _isBuilt;

    protected override void OnCreated()
    {
        _ = GameConfigDatabase.Instance;
        _ = GameSingleton.Instance;
        RoadmapLocalData.Now.Init(431, 10);
        SceneObject.Create("Camera").Add<Camera>();
    }

    protected override void OnUpdate()
    {
        if (!_isBuilt) Show(1);
        _isBuilt = true;
        for (var key = 1; key <= 5; key++)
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

    private static EndGamePopupData End(int screen) => new()
    {
        state = screen == 2 ? GameState.Draw : GameState.Win, isTestData = true, isTutorialOver = true,
        myData = new("Morvane", 431) { countryCode = "fr", playerAvatarData = new() { avatarIndex = 9 } },
        opponentData = new("Tilda", 420) { userId = screen == 3 ? "tilda-of-the-mill" : null, countryCode = "se", playerAvatarData = new() { avatarIndex = 21 } },
        trophyBefore = 400, trophyAfter = screen == 3 ? 431 : 400, trophyThreshold = 600,
        winRewardData = screen == 3 ? new(2, 1, 15) : null,
    };
}
