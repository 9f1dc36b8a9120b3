using Quarvel.Client.App;
using Quarvel.Client.DevTools;
using Quarvel.Client.Kit;
using Quarvel.Client.Platform;
using Quarvel.Client.Social;
using Quarvel.Engine;
using Meaning = Quarvel.Art.Interface.Meaning;

namespace Quarvel.Desktop.TestScenes;

/// The game as on a phone, with a server. Above, each outsider has a sign with his mood: it decides how he answers from now on. Below stands what they heard.
[TestScene(Name)]
internal sealed class ServicesScene : Component
{
    public const string Name = "services";

    private const int LinesShown = 9;

    private static readonly Dictionary<Outsider, Mood> Moods = [];
    private static readonly List<string> Heard = [];
    private static PretendPhone _phone = null!;

    private static PopupManager Popups => PopupManager.Instance;
    private static BaseGameLogin? Login => PlatformServicesProvider.Instance.gameLogin;

    private static readonly (string Name, Action Press)[] All =
    [
        ("Start anew", () => SwitchOn(false)),
        ("New phone", () => SwitchOn(true)),
        ("Keep place", Popups.ShowRegisterPopup),
        ("Settings", () => Popups.ShowPopup(PopupType.SettingPopup)),
        ("Faces", () => PopupManager.Spawn<BasePopup>("Prefabs/Popups/ChangeAvatarPopup")?.Init(BasePopupType.Overlay)),
        ("Video", () => PlatformServicesProvider.Instance.gameAdReward?.ShowRewardVideo(isSeen => Tell(isSeen ? "video: seen" : "video: not seen"))),
        ("Go away", () => PlatformServicesProvider.Instance.TryPushNotify()),
        ("Letter", () => _phone.Write("the town crier")),
        ("Friends", () => PlatformServicesProvider.Instance.socialService?.RequestFriendList("", friends => Tell("friends: " + string.Join(", ", friends)))),
        ("Country", RegionLookup.Find),
        ("Spares", () => Scenes.Load("spares")),
    ];

    protected override void OnCreated()
    {
        GameConfigDatabase.Instance.GameConfigDatabaseRef.platformData = new() { android = true };
        PolicyLocalData.Now.SetUserAcceptPolicy();
        SwitchOn(false);
        LobbyStandIn.Open(Build);
    }

    private static void SwitchOn(bool isNew)
    {
        _phone = new PretendPhone { Moods = Moods };
        _phone.Heard += Tell;
        _phone.SwitchOn(isNew);
    }

    private static void Tell(string what)
    {
        Heard.Add(what);
        if (Heard.Count > LinesShown) Heard.RemoveAt(0);
    }

    private static void Build()
    {
        var root = TestScreen.Canvas("#3A5068");
        var screen = root.Screen();
        foreach (var (place, who) in Enum.GetValues<Outsider>().Index())
        {
            var (x, y) = (180 + place % 2 * 360, 1230 - place / 2 * 66);
            screen.Text(who + "Title", x - 80, y, 170, 50, Letters.OverPictures with { Size = 22 }).Text = who.ToString();
            var sign = screen.Sign(who.ToString(), Meaning.Main, x + 90, y, 160, Ui.SmallSign).Set(Moods.GetValueOrDefault(who).ToString());
            sign.Clicked += () => sign.Set((Moods[who] = (Mood)(((int)Moods.GetValueOrDefault(who) + 1) % Enum.GetValues<Mood>().Length)).ToString());
        }
        screen.Menu(880, All);
        var state = screen.Text("State", 360, 430, 680, 190, Letters.OverPictures with { Size = 22, Align = TextAlign.Left });
        var heard = screen.Text("Heard", 360, 170, 680, 300, Letters.OverPictures with { Size = 20, Align = TextAlign.Left });
        (state.ReadsTags, heard.ReadsTags) = (false, false);
        screen.Every(0.2f, () => (state.Text, heard.Text) = (Describe(), string.Join('\n', Heard)));
        var face = screen.Portrait("Me", 640, 600, 110);
        screen.Every(1, () => face.Show(Player.Me.playerAvatarData?.avatarIndex ?? 0, socialId: Player.Account.SocialId));
        root.Enter();
    }

    private static string Describe()
    {
        var ready = Enum.GetValues<LoginCondition>().Where(PlatformServicesProvider.Instance.IsPassed);
        return $"""
            Ready: {string.Join(", ", ready)}
            Phone knows: {Login?.GetPlatformSdkID()}
            It found him by: {(Login?.IsPlatformSdkAuthWithGamesService() == true ? "games account " : "")}{(Login?.IsPlatformSdkAuthWithSocial() == true ? "friends' network" : "")}
            Server knows: {(ServerLine.Now.IsLoggedIn ? $"{Player.Me.username} ({UserLoginLocalData.Now.GetLoginData().loginTypeForServer})" : "nobody")}
            Country: {GameSingleton.Instance.ReadWriteDataSetting.GetRegionSetting()}
            Server links: {Player.Account.GamesServiceId} {Player.Account.SocialId}
            """;
    }
}
