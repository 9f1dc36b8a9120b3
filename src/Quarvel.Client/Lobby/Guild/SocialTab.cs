using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;
using Quarvel.Client.Platform;
using Quarvel.Client.Social;

namespace Quarvel.Client.Lobby;

/// The guild: the best of this season, those of seasons past, and friends.
public sealed class SocialTab : BaseTab
{
    public const int Season = 0, HallOfFame = 1, Friends = 2;

    private const float refreshDeplay_inSeconds = 20;
    private static readonly string[] Walls = ["Social", "Fame", "Friends"];

    // Pieces of the template
    internal Toggle[] tabs = [];
    internal RecycledList scrollerLeaderboard = null!, scrollerHOF = null!;
    internal SceneObject friendButtonGroup = null!, seasonInforButton = null!, seasonClock = null!, playerRankItem = null!, board = null!;
    internal Label notifyNoHOFData = null!;
    internal SetTextBlock tabTitle = null!, seasonEndTime = null!;
    internal LeaderBoardItemUi userLeaderBoardItemUi = null!;
    internal Image wall = null!;

    private List<LeaderBoardDataItem> _players = [];
    private List<PreviousSeasonData> _seasons = [];
    private GameMode lastGameMode = GameMode.PlayWithStranger;
    private bool _hasJustCome;
    private double lastimeRefresh = double.NegativeInfinity;

    public int currentTab { get; private set; }

    private static GameSingleton Game => GameSingleton.Instance;
    private static SeasonLocalData Seasons => CacheTool.seasonLocalData;
    private bool IsAlone => currentTab == Friends && _players.Count <= 1;
    private bool HasPodium => currentTab == Season && _players.Count >= Podium.Places;

    public override LobbyTabCode GetTabCode() => LobbyTabCode.Social;

    public override void Show()
    {
        base.Show();
        _hasJustCome = true;
        MessageBus.Subscribe<LeaderBoardDataChangedEvent>(_ => Refresh()).AddTo(_disposable);
        MessageBus.Subscribe<FriendEvent_OnGetNewData>(_ => Refresh()).AddTo(_disposable);
        MessageBus.Subscribe<RequestUpdateGUIAfterResetSeason>(_ => Refresh()).AddTo(_disposable);
        MessageBus.Subscribe<OnUserTrophyChanged>(_ => Refresh()).AddTo(_disposable);
        MessageBus.Subscribe<OnUserExpChanged>(_ => Refresh()).AddTo(_disposable);
        MessageBus.Subscribe<OnUserDisplayNameChanged>(_ => Refresh()).AddTo(_disposable);
        MessageBus.Subscribe<PopupClosedEvent>(_ => Refresh()).AddTo(_disposable);
        Report.Send(GameAnalyticsEvent.social_screen);
        Game.FriendManager.ReloadCacheData(true);
        if (Seasons.GetHOFData().Count == 0) MessageBus.Publish(new RequestUpdateSeason());
        // Friends who have just fought each other meet again here.
        if (CacheTool.GameMode == GameMode.PlayWithFriend && lastGameMode != GameMode.PlayWithFriend) SelectTab(Friends);
        lastGameMode = CacheTool.GameMode;
        Refresh();
    }

    public void SelectTab(int tabId) => tabs[tabId].IsOn = true;

    public void ChangeTab(int tabId)
    {
        if (tabId == currentTab) return;
        currentTab = tabId;
        Refresh();
        scrollerLeaderboard.Offset = 0;
        scrollerHOF.Offset = 0;
    }

    public void Refresh()
    {
        var (isFame, isFriends) = (currentTab == HallOfFame, currentTab == Friends);
        wall.Sprite = Resources.Load<Sprite>("GUI/LobbyBackground/" + Walls[currentTab]);
        board.SetActive(!isFame);
        scrollerHOF.Owner.SetActive(isFame);
        playerRankItem.SetActive(!isFame);
        friendButtonGroup.SetActive(isFriends);
        seasonInforButton.SetActive(!isFriends);
        seasonClock.SetActive(!isFriends);
        tabTitle.Owner.GetInParents<Ribbon>()!.Dye(isFriends ? "Blue" : "Gold");
        tabTitle.Set(isFriends ? Ui.Local("TITLE_SOCIAL_4") : $"{Ui.Local("TITLE_Season_10")} {Seasons.GetCurrentSeasonID()}");
        seasonEndTime.Set(SeasonTime.Left);
        if (isFame) ShowHOF();
        else if (isFriends) ShowFriends();
        else ShowLeaderBoard();
        notifyNoHOFData.Owner.SetActive((isFame && _seasons.Count == 0) || IsAlone);
        notifyNoHOFData.Says(isFame ? "TITLE_NO_HALL_OF_FAME" : "TITLE_NO_FRIENDS");
    }

    internal ListPlan Players() => new ListPlan()
        .Rows(Podium.Height, () => HasPodium ? 1 : 0, Podium.Build, (stage, _) => stage.Show(_players, JustCame()))
        .Rows(Houses.Height, () => currentTab == Friends ? 1 : 0, Houses.Build, (street, _) => street.Show(_players))
        .Rows(PlayerRow.Pitch, () => IsAlone ? 0 : _players.Count - (HasPodium ? Podium.Places : 0), () => LeaderBoardItemUi.Build(620, true), (row, i) =>
        {
            var place = i + (HasPodium ? Podium.Places : 0);
            row.SetData(_players[place], place);
        })
        .Space(120);

    internal ListPlan PastSeasons() => new ListPlan().Rows(SeasonDetailItem.Height, () => _seasons.Count, SeasonDetailItem.Build, (season, i) => season.SetData(_seasons[i])).Space(40);

    /// Once for each visit.
    private bool JustCame()
    {
        var came = _hasJustCome;
        _hasJustCome = false;
        return came;
    }

    /// Asks for news now and then, and meanwhile counts what the player has won himself.
    private void ShowLeaderBoard()
    {
        if (Time.UnscaledNow > lastimeRefresh + refreshDeplay_inSeconds)
        {
            lastimeRefresh = Time.UnscaledNow;
            MessageBus.Publish(new RequestLeaderboardData());
        }
        Game.LeaderBoardManger.CalculateLocalData();
        ShowPlayers([.. Game.LeaderBoardManger.GetLeaderBoardData()], Game.LeaderBoardManger.GetUserLeaderBoardData());
    }

    private void ShowFriends()
    {
        var friends = Game.FriendManager.FriendList;
        ShowPlayers(friends, friends.Find(player => player.UserId == CacheTool.cacheUserID) ?? FriendManager.GetUserData());
    }

    private void ShowPlayers(List<LeaderBoardDataItem> players, LeaderBoardDataItem own)
    {
        _players = players;
        userLeaderBoardItemUi.SetData(own, 0);
        scrollerLeaderboard.Reload(keepOffset: true);
    }

    /// The newest season first.
    private void ShowHOF()
    {
        _seasons = Seasons.GetHOFData();
        _seasons.Reverse();
        scrollerHOF.Reload(keepOffset: true);
    }
}

internal static class SeasonTime
{
    public static string Span
    {
        get
        {
            var left = CacheTool.seasonLocalData.GetSeasonEndTimeline();
            return left <= TimeSpan.Zero ? "0h" : $"{(int)left.TotalDays}d{left.Hours}h";
        }
    }

    public static string Left => Ui.Local("TITLE_Season_3", Span);
}

[Template("Prefabs/Lobby/SocialTab")]
internal static class SocialTabTemplate
{
    private const float ListTop = 242;

    private static SceneObject Build()
    {
        var page = SceneObject.Rect("Social");
        page.RectTransform.Stretch();
        var tab = page.Add<SocialTab>();
        tab.wall = page.Backdrop("GUI/LobbyBackground/Social");
        tab.board = Column(page, "Board", ListTop);
        tab.scrollerLeaderboard = tab.board.List("List", tab.Players());
        tab.scrollerHOF = Column(page, "Past", ListTop).List("List", tab.PastSeasons());
        BuildOwnRow(page, tab);

        var head = page.With(SceneObject.Rect("Head"));
        head.RectTransform.At(0.5f, 1, 0, -Header.Height).Sized(720, 130);
        tab.tabs = head.Tabs("Tabs", 360, 96, 704, ("Season", "TITLE_SEASON"), ("HallOfFame", "TITLE_HALL_OF_FAME"), ("Friends", "TITLE_FRIENDS"));
        for (var i = 0; i < tab.tabs.Length; i++)
        {
            var sub = i;
            tab.tabs[i].Changed += isOn =>
            {
                if (isOn) tab.ChangeTab(sub);
            };
        }
        tab.tabs[0].IsOn = true;
        tab.tabTitle = head.Ribbon(350);
        head.Find("Ribbon")!.RectTransform.At(0, 1, -6, -66);
        var clock = head.Tag("Time", 540, 32, 230, 50, "Clock");
        (tab.seasonEndTime, tab.seasonClock) = (clock.Block(), clock.Owner.Parent!);
        var info = head.Mark("SeasonInfoButton", "Info", 692, 32);
        info.Clicked += () => PopupManager.Instance.ShowSeasonResetPopup();
        tab.seasonInforButton = info.Owner;
        BuildFriendButtons(head, tab);
        tab.notifyNoHOFData = page.Text("Nothing", 0, 0, 520, 200, Letters.OverPictures with { Size = 32 });
        tab.notifyNoHOFData.RectTransform.At(0.5f, 0.5f, 0, -60);
        page.LobbyHeader();
        return page;
    }

    private static SceneObject Column(SceneObject page, string name, float top)
    {
        var column = page.With(SceneObject.Rect(name));
        (column.RectTransform.AnchorMin, column.RectTransform.AnchorMax) = (new(0.5f, 0), new(0.5f, 1));
        (column.RectTransform.OffsetMin, column.RectTransform.OffsetMax) = (new(-360, Drawer.Height - 20), new(360, -top));
        return column;
    }

    /// Beside the drawer that stands open.
    private static void BuildOwnRow(SceneObject page, SocialTab tab)
    {
        var row = tab.userLeaderBoardItemUi = LeaderBoardItemUi.Build(536, false);
        page.With(row.Owner);
        row.RectTransform.At(0.5f, 0, -86, Drawer.Height - 4);
        tab.playerRankItem = row.Owner;
    }

    private static void BuildFriendButtons(SceneObject head, SocialTab tab)
    {
        var group = tab.friendButtonGroup = head.Part("FriendButtons", 560, 24, 300, 80);
        var requests = group.Sign("FriendsButton", Art.Interface.Meaning.Neutral, 48, 40, 88, 74, icon: "Friends");
        requests.Clicked += () => PopupManager.Instance.ShowFriendPopup(0);
        group.News<FriendRequestNotifi>(84, 70);
        group.Sign("FanpageButton", Art.Interface.Meaning.Neutral, 148, 40, 88, 74, icon: "News").Clicked += () => Visit(MarketingConfig.OpenFanpage);
        group.Sign("CommunityButton", Art.Interface.Meaning.Neutral, 248, 40, 88, 74, icon: "Chat").Clicked += () => Visit(MarketingConfig.OpenCommunityGroup);

        static void Visit(Action open)
        {
            if (GameInternetConnection.IsInternetAvailable(true)) open();
        }
    }
}
