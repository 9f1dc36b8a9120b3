using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Engine;

namespace Quarvel.Desktop.TestScenes;

/// <summary>The furniture that leads through the lobby.</summary>
[TestScene("street")]
internal sealed class StreetScene : Component
{
    protected override void OnCreated()
    {
        _ = GameSingleton.Instance;
        Timers.AfterFrames(2, Build);
    }

    private static void Build()
    {
        var camera = SceneObject.Create("Camera").Add<Camera>();
        var root = SceneObject.Rect("Canvas");
        root.Add<Canvas>().Camera = camera;
        root.Backdrop("GUI/LobbyBackground/Battle");
        root.Rail();
        var screen = root.With(SceneObject.Rect("Screen"));
        screen.RectTransform.Sized(720, 1280);
        screen.Counter<GoldValueUi>("Purse", ResourceType.Gold, 334, 1216, 190);
        screen.Counter<GemValueUi>("Jewels", ResourceType.Gem, 534, 1216, 170);
        var arms = screen.Signpost(34, 400, 1130, ("Quests", "Quests", "TITLE_SETTING"), ("Mail", "Mail", "TITLE_MAILBOX"), ("Country", "Language", "TITLE_REGION"));
        arms[0].Owner.Badge("News", 176, 64).Text = "3";
        root.Drawers(("Shop", "Shop", "TITLE_OK"), ("Cards", "Cards", "TITLE_SETTING"), ("Home", "Home", "TITLE_HOME"), ("Guild", "Guild", "TITLE_MAILBOX"), ("Ranks", "Ranks", "TITLE_REGION"))[2].IsOn = true;
        root.Enter();
    }
}
