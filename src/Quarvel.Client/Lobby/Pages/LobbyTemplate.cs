/*
 * Builds the lobby scene in code, under the template name by which LobbyEntrance.Prepare orders
 * it. Build makes the camera first, gives it to the canvas and then fills the fields of
 * LobbyController, so that the controller has its backgrounds, page holder and both bars at hand.
 * BuildDrawers ties each drawer of the footer to a page and hands the buttons to
 * NavigateTabBarController, whose Init starts them later. LobbyHeader makes the upper bar, and
 * PurseTemplate uses it again for screens outside the lobby.
 */
using Quarvel.Client.App;
using Quarvel.Client.Cards;
using Quarvel.Client.Kit;
using Quarvel.Client.Shop;
using Quarvel.Client.Social;

namespace Quarvel.Client.Lobby;

[Template("Scenes/LobbyScene")]
internal static class LobbyTemplate
{
    /// <summary>
    /// BuildDrawers reads this list and its row of drawers with the same index, so a page moved
    /// here must move there too: index 2 is BattleTab here and Home there.
    /// </summary>
    private static readonly LobbyTabCode[] Pages = [LobbyTabCode.Shop, LobbyTabCode.CardManagerTab, LobbyTabCode.BattleTab, LobbyTabCode.Social];

    private static SceneObject Build()
    {
        var scene = new SceneObject("LobbyScene");
        var camera = scene.With(new("Camera")).Add<Camera>();
        camera.Background = Color.Hex("#5A8FA0");
        camera.Owner.Add<CameraUi>();
        var canvas = scene.With(SceneObject.Rect("Canvas"));
        canvas.Add<Canvas>().Camera = camera;
        canvas.Add<GameMainUiCanvas>();
        var lobby = canvas.Add<LobbyController>();
        // Both backdrops begin with the picture of the player's present arena, the same one that
        // LobbyEntrance.Prepare loads in the background.
        lobby.lobbyBackground = canvas.Backdrop(LobbyEntrance.Sight);
        lobby.nextBackground = canvas.Backdrop(LobbyEntrance.Sight);
        lobby.tabsHolder = canvas.With(SceneObject.Rect("Pages"));
        lobby.tabsHolder.RectTransform.Stretch();
        lobby.headerBarTransform = Bar(canvas, "HeaderBar");
        lobby.playerResourcesBar = lobby.headerBarTransform.LobbyHeader();
        lobby.footerBarTransform = Bar(canvas, "FooterBar");
        lobby.navigateTabBarController = lobby.footerBarTransform.Add<NavigateTabBarController>();
        BuildDrawers(lobby.footerBarTransform, lobby.navigateTabBarController);
        return scene;
    }

    /// The header with all that keeps it true; screens that pay out have one, too.
    public static PlayerResourcesBar LobbyHeader(this SceneObject screen)
    {
        // In wide windows it goes on to both edges.
        screen.Rail();
        var header = screen.Header();
        header.House.Button.Clicked += () => PopupManager.Instance.ShowUserLevelPopup(LevelPopupType.LevelNormal);
        header.Owner.Add<PlayerInforBar>().header = header;
        header.Keys.CountKeys().Clicked += PopupManager.Instance.ShowKeyInfoPopup;
        // The purse is handed back because the lobby keeps it as playerResourcesBar; PurseTemplate
        // has no use for it.
        var purse = header.Owner.Add<PlayerResourcesBar>();
        purse.header = header;
        return purse;
    }

    private static SceneObject Bar(SceneObject canvas, string name)
    {
        var bar = canvas.With(SceneObject.Rect(name));
        bar.RectTransform.Stretch();
        return bar;
    }

    private static void BuildDrawers(SceneObject bar, NavigateTabBarController controller)
    {
        var toggles = bar.Drawers(("Shop", "Shop", "TITLE_SHOP"), ("Cards", "Cards", "TITLE_CARDS"), ("Home", "Home", "TITLE_HOME"), ("Guild", "Friends", "TITLE_GUILD"));
        for (var i = 0; i < Pages.Length; i++)
        {
            // The touch area is a child stretched over the whole drawer, so a press goes through
            // OpenSceneButton, which can refuse it while the shop is locked.
            var front = toggles[i].Owner.With(SceneObject.Rect("Touch"));
            front.RectTransform.Stretch();
            front.TouchArea();
            var open = front.Add<OpenSceneButton>();
            (open._sceneTogo, open.drawer, open.button) = (Pages[i], toggles[i], front.Add<Button>());
            open.button.Picture = toggles[i].Picture;
            open.button.PressedTint = new(0.86f, 0.82f, 0.78f);
            controller.listOpenSceneButton.Add(open);
            var drawer = toggles[i].Get<Drawer>()!;
            switch (open._sceneTogo)
            {
                // Only the shop gets a click listener here: the LeadToSpins of its own news icon.
                case LobbyTabCode.Shop: open.onClickEvents.Listeners.Add(drawer.News<ButtonShopTabNotifiIcon>("Green").LeadToSpins); break;
                case LobbyTabCode.CardManagerTab:
                    drawer.News<ButtonCardManagerNotifiIcon>();
                    front.Teaches(TutorialObjectId.ButtonCardManager);
                    break;
                case LobbyTabCode.BattleTab: front.Teaches(TutorialObjectId.ButtonBattleTab); break;
                case LobbyTabCode.Social: drawer.News<FriendRequestNotifi>(); break;
            }
        }
    }
}

/// The header for screens of other rooms that pay out.
[Template("Prefabs/Lobby/Purse")]
internal static class PurseTemplate
{
    private static SceneObject Build()
    {
        var purse = SceneObject.Rect("Purse");
        purse.RectTransform.Stretch();
        purse.LobbyHeader();
        return purse;
    }
}
