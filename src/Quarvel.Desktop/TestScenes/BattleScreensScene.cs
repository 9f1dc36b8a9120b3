using Quarvel.Client;
using Quarvel.Engine;
using Quarvel.Simulation;

namespace Quarvel.Desktop.TestScenes;

/// <summary>The screens before and after a battle, each by a key: 1 victory, 2 draw, 3 a ranked victory with a pack, 4 the search, 5 the wait.</summary>
[TestScene("battle-screens")]
internal sealed class BattleScreensScene : Component
{
    private bool _isBuilt;

    protected override void OnCreated()
    {
        _ = GameConfigDatabase.Instance;
        _ = GameSingleton.Instance;
        var camera = SceneObject.Create("Camera").Add<Camera>();
        var canvas = SceneObject.Rect("Canvas");
        canvas.Add<Canvas>().Camera = camera;
        canvas.Enter();
        var root = SceneObject.Rect("Screens");
        root.RectTransform.Stretch();
        root.Enter(canvas);
        GameplayUIRoot.Preview(root);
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
        foreach (var shown in GameplayUIRoot.Instance.PopupLayer.Children.ToArray()) Pool.Recycle(shown);
        GameSingleton.Instance.ClientInOutManager.runningOffline = screen != 3;
        switch (screen)
        {
            case 4: HudPopup.Spawn<SearchPopup>("Prefabs/Popups/Gameplay/SearchPopup")?.Init(); break;
            case 5: HudPopup.Spawn<PrepareBattlefieldPopup>("Prefabs/Popups/Gameplay/PrepareBattlefieldPopup")?.Init(); break;
            default: HudPopup.Spawn<EndGamePopup>("Prefabs/Popups/Gameplay/EndGamePopup")?.CustomInit(End(screen)); break;
        }
    }

    private static EndGamePopupData End(int screen) => new()
    {
        state = screen == 2 ? GameState.Draw : GameState.Win, isTestData = true, isTutorialOver = true,
        myData = new("Morvane", 431) { countryCode = "fr", playerAvatarData = new() { avatarIndex = 9 } },
        opponentData = new("Tilda", 420) { countryCode = "se", playerAvatarData = new() { avatarIndex = 21 } },
        trophyBefore = 400, trophyAfter = screen == 3 ? 431 : 400, trophyThreshold = 600,
        winRewardData = screen == 3 ? new(2, 1, 0) : null,
    };
}
