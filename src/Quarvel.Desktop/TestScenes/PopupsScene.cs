/*
 * Gives each popup a button, so that it can be looked at in any of four languages or with
 * lengthened texts. LobbyStandIn opens Build as the lobby; Build turns the table All into signs,
 * adds the languages and the two counters, and has BuildKit lay out sample controls. A sign does
 * no more than call its entry in the table, so a new popup needs only a new line there. The
 * player's gold and gems are set after the counters exist, which is why they are refreshed by
 * hand.
 */
using Quarvel.Client.App;
using Quarvel.Client.DevTools;
using Quarvel.Client.Kit;
using Quarvel.Client.Social;
using Quarvel.Engine;
using Meaning = Quarvel.Art.Interface.Meaning;

namespace Quarvel.Desktop.TestScenes;

/// Every popup and notice that the game has without its lobby, in four languages and with texts that are too long.
[TestScene("popups")]
internal sealed class PopupsScene : Component
{
    private const float RowHeight = 62;

    private static PopupManager Popups => PopupManager.Instance;

    /// <summary>
    /// Entries written as lambdas look the manager up at each press. Those that name a method
    /// directly, such as Popups.ShowChangeNamePopup, bind to the manager that is there when the
    /// table is made, so it must exist by then.
    /// </summary>
    private static readonly (string Name, Action Open)[] All =
    [
        ("Message", () => Popups.ShowMessagePopup(new() { title = Ui.Local("TITLE_Alert"), message = Ui.Local("TITLE_CONNECTION_LOST_1") })),
        ("Quit", () => Popups.ShowMessagePopup(new() { message = Ui.Local("TITLE_ASK_QUIT") })),
        ("Confirm", () => Popups.ShowConfirmPopup(Ui.Local("TITLE_LANGUAGE"), Ui.Local("TITLE_LANGUAGE_CONFIRM"), null, null)),
        ("Friend", () => Popups.ShowDeleteFriendPopup("Morvane", null, null)),
        ("Notice", Popups.ShowMessagePopupSeasonReset),
        ("Simple", () => Popups.ShowSimpleMessPopup(Ui.Local("TITLE_INTERNET_NOT_STABLE"))),
        ("Maintain", () => Popups.ShowMaintainPopup("20 min")),
        ("Gold", () => MessageBus.Publish(new NotEnoughResourceEvent(ResourceType.Gold, 1250, null, null))),
        ("Gems", () => MessageBus.Publish(new NotEnoughResourceEvent(ResourceType.Gem, 40, null, null))),
        ("Banner", () => Popups.ShowNotifyPopup(new() { content = Ui.Local("TITLE_MANA_BOOST_1") }, null)),
        ("Menu", () => Popups.ShowPopup(PopupType.MenuPopup)),
        ("Settings", () => Popups.ShowPopup(PopupType.SettingPopup)),
        ("Tongue", Popups.ShowChangeLanguagePopup),
        ("Country", () => Popups.ShowPopup(PopupType.ChangeRegionPopup)),
        ("Name", Popups.ShowChangeNamePopup),
        ("Rate", () => PopupManager.Spawn<RateGamePopup>(PopupManager.Templates.RateGamePopup)?.Init(BasePopupType.Overlay)),
        ("Email", Popups.ShowConfirmEmailPopup),
        ("Policy", Popups.ShowPolicyRequestPopup),
        ("Toast", () => MessageBus.Publish(new ToastPopupData(Ui.Local("TITLE_INTERNET_NOT_AVAILABLE"), NotificationIconType.Warning, false))),
        ("Loading", () => Popups.ShowLoadingPopup(3)),
        ("Progress", () => Popups.ShowProgressPopup(4, Ui.Local("TITLE_INTERNET_NOT_STABLE"), "")),
        ("Reconnect", LifetimeElement.Instance.ShowReconnectPopup),
        ("Fade", () => MessageBus.Publish(new RequestScreenFadeOut(0.6f))),
        ("Coins", () =>
        {
            // Looked up at the press, as Build reads this table before it makes the purse.
            var purse = GameLoop.Find<GoldValueUi>()!;
            // The gold is the player's at once. The effect gets the purse's own method to call, so
            // that the number shown can follow the coins.
            Player.Me.gold += 100;
            Popups.GuiEffectManager.CastEffectIncrease(ResourceType.Gold, 10, new(0, -3, 0), purse.icon!.Transform.Position, 0.6f, purse.ActionOnValueChanged, 0.05f);
        }),
    ];

    protected override void OnCreated() => LobbyStandIn.Open(Build);

    private static void Build()
    {
        var root = TestScreen.Canvas();
        root.Backdrop("GUI/Kit/Pegboard");
        var screen = root.Screen();
        // Three to a row, downwards: entry 4 stands at 126 + 234 = 360 and 1010 - 62 = 948. The 24
        // entries fill eight rows, the last at 576. A ninth would be at 514, on the kit panel,
        // which reaches up to 310 + 235 = 545.
        for (var i = 0; i < All.Length; i++)
            screen.Sign(All[i].Name, Meaning.Neutral, 126 + i % 3 * 234, 1010 - i / 3 * RowHeight, 222, Ui.SmallSign).Set(All[i].Name).Clicked += All[i].Open;
        var languages = new (string, LANGUAGE_KEY)[] { ("English", LANGUAGE_KEY.EN), ("Vietnamese", LANGUAGE_KEY.VI), ("Korean", LANGUAGE_KEY.KO), ("Russian", LANGUAGE_KEY.RU) };
        for (var i = 0; i < languages.Length; i++)
        {
            // Copied inside the loop, so that each sign keeps its own key. A lambda that used i
            // would find it past the end of the array when pressed.
            var (name, key) = languages[i];
            screen.Sign(name, Meaning.Main, 96 + i * 176, 1090, 170, Ui.SmallSign).Set(name).Clicked += () => Tongues.Speak(key);
        }
        // Works on the texts themselves and not on one popup, so what is opened afterwards shows
        // the effect.
        screen.Sign("Longer", Meaning.Danger, 126, 38, 222, Ui.SmallSign).Set("Longer").Clicked += Tongues.Lengthen;
        // This one leaves the scene for another.
        screen.Sign("Street", Meaning.Confirm, 360, 38, 222, Ui.SmallSign).Set("Street").Clicked += () => Scenes.Load("street");
        BuildKit(screen);
        root.Rail();
        var gold = screen.Counter<GoldValueUi>("Purse", ResourceType.Gold, 130, 1216, 200);
        var gems = screen.Counter<GemValueUi>("Jewels", ResourceType.Gem, 346, 1216, 200);
        root.Enter();
        (Player.Me.gold, Player.Me.gem) = (12480, 365);
        // The counters came on the screen before the amounts were set above, so they have to read
        // them again.
        gold.RefreshUi();
        gems.RefreshUi();
        // Three tiles at 500, 582 and 664, shown with 0, 4 and 8 as their second value.
        int[] cards = [1000, 1007, 1];
        for (var i = 0; i < cards.Length; i++) screen.CardTile("Card", 500 + i * 82, 1186, 0.54f).Show(cards[i], i * 4);
    }

    /// A bit of everything that screens are made of.
    private static void BuildKit(SceneObject screen)
    {
        // Places count from the corner of the parent: 345 is the middle of this panel, 690 wide,
        // and 42 below is the middle of a row 84 high.
        var panel = screen.Panel("Kit", 360, 310, 690, 470);
        panel.Ribbon(500, "Violet").Set("Building kit");
        panel.CloseSign();
        var row = panel.Row("Row", 345, 360, 620, 84);
        row.Icon("Coin", 50, 42, 64);
        row.Text("Name", 230, 42, 240, 60, Letters.OnPaper with { Align = TextAlign.Left }, Letters.Ink).Text = "A line of a list";
        row.Sign("Buy", Meaning.Confirm, 500, 42, 210, Ui.SmallSign, "TITLE_OK", price: true).Price(ResourceType.Gem, 1240);
        // Index 1 is the second tab, so the choice is not on the first.
        panel.Tabs("Tabs", 345, 280, 610, ("One", "TITLE_SETTING"), ("Two", "TITLE_MAILBOX"), ("Three", "TITLE_REGION"))[1].IsOn = true;
        panel.Switch("Lamp", 84, 210).IsOn = true;
        panel.Check("Tick", 170, 210).IsOn = true;
        panel.Field("Field", 350, 210, 270, 56, "TITLE_LANGUAGE");
        panel.Tag("Price", 570, 210, 140, 44, "Coin").Text = "12 480";
        panel.Badge("News", 636, 236).Text = "3";
        // One bar partly filled, 12 of 20, and below one that is full, to show both looks.
        panel.Bar("Bar", 190, 140, 270, 28).SetNormal(12, 20, ProgressType.CurrentAndMax, ProgressBarType.Linear);
        panel.Bar("Full", 510, 140, 270, 28, "Green").SetNormal(20, 20, ProgressType.CurrentAndMax, ProgressBarType.Linear);
        panel.Mark("Info", "Info", 640, 70);
        panel.Tag("Rarity", 130, 70, 160, 44, tone: "Violet").Text = "Epic";
        panel.Sign("Closed", Meaning.Closed, 330, 66, 190, Ui.SmallSign, "TITLE_OK", "Padlock");
        panel.Sign("Gear", Meaning.Neutral, 480, 68, 64, 64, icon: "Gear");
    }
}
