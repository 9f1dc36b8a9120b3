using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Engine;

namespace Quarvel.Desktop.TestScenes;

/// The furniture that leads through the lobby.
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
        var root = TestScreen.Canvas();
        root.Backdrop("GUI/LobbyBackground/Battle");
        var header = root.Header();
        header.House.Show("Morvane", 12, 0.64f);
        header.Keys.Show(4);
        var arms = root.Screen().Signpost(34, 400, 1130, ("Quests", "Quests", "TITLE_SETTING"), ("Mail", "Mail", "TITLE_MAILBOX"), ("Country", "Language", "TITLE_REGION"));
        arms[0].Owner.Badge("News", 176, 64).Text = "3";
        root.Drawers(("Shop", "Shop", "TITLE_OK"), ("Cards", "Cards", "TITLE_SETTING"), ("Home", "Home", "TITLE_HOME"), ("Guild", "Guild", "TITLE_MAILBOX"))[2].IsOn = true;
        root.Enter();
    }
}
