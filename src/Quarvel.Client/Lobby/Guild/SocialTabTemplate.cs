/*
 * Builds the guild page and hands each piece to the SocialTab that will steer it. What changes
 * with the tab hangs on a sheet, which SocialTab can hide until it is painted, while the backdrop
 * and the toggles hang on the page itself and stay in sight. The lists take their plans from the
 * tab before it has any data, which works because the plans count their rows through lambdas.
 * Small helpers place the head, the columns, the player's own row and the friend buttons.
 */
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Platform;
using Quarvel.Client.Social;

namespace Quarvel.Client.Lobby;

[Template("Prefabs/Lobby/SocialTab")]
internal static class SocialTabTemplate
{
    private const float ListTop = 242, OwnRow = Drawer.Height - 4;

    private static SceneObject Build()
    {
        var page = SceneObject.Rect("Social");
        page.RectTransform.Stretch();
        var tab = page.Add<SocialTab>();
        tab.wall = page.Backdrop("GUI/LobbyBackground/Social");
        // What changes with the tabs, and comes as a whole.
        var sheet = tab.sheet = page.With(SceneObject.Rect("Sheet"));
        sheet.RectTransform.Stretch();
        // Ends higher than the column of past seasons, because the player's own row stands beneath
        // it. The hall of fame hides that row, so its column may reach further down.
        tab.board = Column(sheet, "Board", OwnRow + PlayerRow.Pitch - 6);
        tab.scrollerLeaderboard = tab.board.List("List", tab.Players());
        tab.scrollerHOF = Column(sheet, "Past", Drawer.Height - 20).List("List", tab.PastSeasons());
        BuildOwnRow(sheet, tab);

        // Two heads lie in the same place: this one goes with the sheet and carries title, clock
        // and buttons, the next one stays on the page and carries the toggles.
        var head = Head(sheet);
        tab.tabs = Head(page).Tabs("Tabs", 360, 96, 704, ("Season", "TITLE_SEASON"), ("HallOfFame", "TITLE_HALL_OF_FAME"), ("Friends", "TITLE_FRIENDS"));
        tab.tabs.WhenChosen(tab.ChangeTab);
        // Tab 0 is already the current one, so ChangeTab returns at once. That matters here: the
        // title, the clock and other pieces Refresh needs are made further down.
        tab.tabs[0].IsOn = true;
        tab.tabTitle = head.Ribbon(350);
        head.Find("Ribbon")!.RectTransform.At(0, 1, -6, -66);
        // The text block takes the time, but the tag's outer object is what gets hidden, so the
        // icon goes with it.
        var clock = head.Tag("Time", 540, 32, 230, 50, "Clock");
        (tab.seasonEndTime, tab.seasonClock) = (clock.Block(), clock.Owner.Parent!);
        var info = head.Mark("SeasonInfoButton", "Info", 692, 32);
        info.Clicked += () => PopupManager.Instance.ShowSeasonResetPopup();
        tab.seasonInforButton = info.Owner;
        BuildFriendButtons(head, tab);
        tab.notifyNoHOFData = sheet.Text("Nothing", 0, 0, 520, 200, Letters.OverPictures with { Size = 32 });
        tab.notifyNoHOFData.RectTransform.At(0.5f, 0.5f, 0, -60);
        tab.notifyNoHOFData.Says("TITLE_NO_HALL_OF_FAME");
        tab.goose = GooseOnHill.Build(sheet);
        page.LobbyHeader();
        return page;
    }

    private static SceneObject Head(SceneObject parent)
    {
        var head = parent.With(SceneObject.Rect("Head"));
        head.RectTransform.At(0.5f, 1, 0, -Header.Height).Sized(720, 130);
        return head;
    }

    /// <summary>
    /// A band 720 wide in the middle, stretched with the page: on a page 1280 high with a bottom of
    /// 200 it is 1280 - 242 - 200 = 838 high.
    /// </summary>
    private static SceneObject Column(SceneObject page, string name, float bottom)
    {
        var column = page.With(SceneObject.Rect(name));
        (column.RectTransform.AnchorMin, column.RectTransform.AnchorMax) = (new(0.5f, 0), new(0.5f, 1));
        (column.RectTransform.OffsetMin, column.RectTransform.OffsetMax) = (new(-360, bottom), new(360, -ListTop));
        return column;
    }

    /// Beside the drawer that stands open.
    private static void BuildOwnRow(SceneObject page, SocialTab tab)
    {
        var row = tab.userLeaderBoardItemUi = LeaderBoardItemUi.Build(536, false);
        page.With(row.Owner);
        row.RectTransform.At(0.5f, 0, -86, OwnRow);
        tab.playerRankItem = row.Owner;
    }

    private static void BuildFriendButtons(SceneObject head, SocialTab tab)
    {
        var group = tab.friendButtonGroup = head.Part("FriendButtons", 560, 24, 300, 80);
        // Buttons are set from right to left, and Link moves the place on by 100 for each one it
        // makes. With one link that is 248 for the link, 148 for friends and 48 for the social
        // button, so the order of these calls is the order on screen.
        var place = 248;
        if (MarketingConfig.LINK_COMMUNITY_GROUP != "") Link("CommunityButton", "Chat", MarketingConfig.OpenCommunityGroup);
        if (MarketingConfig.LINK_SOCIAL_FANPAGE_WEB != "") Link("FanpageButton", "News", MarketingConfig.OpenFanpage);
        group.Sign("FriendsButton", Meaning.Neutral, place, 40, 88, 74, icon: "Friends").Clicked += () => PopupManager.Instance.ShowFriendPopup(0);
        group.News<FriendRequestNotifi>(place + 36, 70);
        // Without a login service, or with one that has no accounts elsewhere, neither the button
        // nor its component is made. Where they are, the component shows the button just while the
        // player isn't signed in there.
        if (SocialTab_FriendButtons.Login is { HasAccountsElsewhere: true })
        {
            place -= 100;
            group.Add<SocialTab_FriendButtons>()._buttonSocial = group.Sign("SocialButton", Meaning.Confirm, place, 40, 88, 74, icon: "Account");
        }

        void Link(string name, string icon, Action open)
        {
            group.Sign(name, Meaning.Neutral, place, 40, 88, 74, icon: icon).Clicked += () =>
            {
                // Asked at each press and not while building, since the connection may come and
                // go.
                if (GameInternetConnection.IsInternetAvailable(true)) open();
            };
            place -= 100;
        }
    }
}
