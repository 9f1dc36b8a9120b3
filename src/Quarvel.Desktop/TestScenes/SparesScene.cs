using Quarvel.Client.App;
using Quarvel.Client.DevTools;
using Quarvel.Client.Kit;
using Quarvel.Client.Social;
using Quarvel.Engine;

namespace Quarvel.Desktop.TestScenes;

/// What no screen of the game opens: a second choice of countries, a board that asks about names, and the older services.
[TestScene("spares")]
internal sealed class SparesScene : Component
{
    protected override void OnCreated() => LobbyStandIn.Open(Build);

    private static void Build()
    {
        var root = TestScreen.Canvas("#3A5068");
        var screen = root.Screen();
        RegionSelect.CreateItems(screen, 1250);
        var chosen = screen.Text("Chosen", 360, 300, 680, 60, Letters.OverPictures);
        MessageBus.Subscribe<OnRegionSettingChange>(_ => chosen.Text = Player.Me.countryCode ?? "");
        var clans = screen.Add<OnlineClanList>();
        screen.Menu(200,
            ("New name", AskForName),
            ("Clans", clans.Init),
            ("Old services", TryOldServices),
            ("Old road", () => Scenes.Load(OldRoadScene.Name)),
            ("Services", () => Scenes.Load(ServicesScene.Name)));
        root.Enter();
    }

    /// The board says what the stricter rule thinks of the name.
    private static void AskForName()
    {
        PopupManager.Instance.ShowChangeNamePopup();
        var popup = GameLoop.Find<ChangeNamePopup>()!;
        const string name = "Ann-3";
        popup.inputField.Text = name;
        ChangeNameConfirm.Build(popup.Owner).Init(popup, GameSingleton.Instance.GameConfigManager.GetChangeNameCost(), UsernameActionModule.IsValidUserName(name) ? name : name + "?");
    }

    private static void TryOldServices()
    {
        if (PlatformSpecificServicesProvider.Services is null) SceneObject.Create("OldServices").Add<PlatformSpecificServicesEditor>();
        var services = PlatformSpecificServicesProvider.Services!;
        services.Analytics.SendEvent("test", "from the test scene");
        services.UserProfile.SignIn();
        services.SocialServices.LogIn();
        services.DataCloudSaver.BackupData();
        services.GameNotification.CancelAllNotify();
        services.Ad.ShowOfferVideo(isSeen => LogMessage.Log("Old video: " + isSeen));
    }
}
