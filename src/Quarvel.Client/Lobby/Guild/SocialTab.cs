/*
 * Runs the guild page, whose three tabs share one set of pieces built by the template. A toggle
 * calls ChangeTab, which stores the tab and calls Refresh; Refresh shows or hides the pieces for
 * that tab, loads its data and reloads its list. Show subscribes to the events that may change the
 * page, and they all lead to the same Refresh, so it has to be fit to run at any time. Season and
 * Friends share _players and one list, while the hall of fame has _seasons and a list of its own.
 */
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;
using Quarvel.Client.Platform;
using Quarvel.Client.Social;

namespace Quarvel.Client.Lobby;

/// The guild: the best of this season, those of seasons past, and friends.
public sealed class SocialTab : BaseTab
{
    /// <summary>
    /// These numbers index both Walls and the toggles, so all three must keep the same order.
    /// </summary>
    public const int Season = 0, HallOfFame = 1, Friends = 2;

    private const float refreshDeplay_inSeconds = 20;
    private static readonly string[] Walls = ["Social", "Fame", "Friends"];

    // Pieces of the template
    internal Toggle[] tabs = [];
    internal RecycledList scrollerLeaderboard = null!, scrollerHOF = null!;
    internal SceneObject friendButtonGroup = null!, seasonInforButton = null!, seasonClock = null!, playerRankItem = null!, board = null!, sheet = null!;
    internal Label notifyNoHOFData = null!;
    internal SetTextBlock tabTitle = null!, seasonEndTime = null!;
    internal LeaderBoardItemUi userLeaderBoardItemUi = null!;
    internal Image wall = null!;
    internal GooseOnHill goose = null!;

    private List<LeaderBoardDataItem> _players = [];
    private List<PreviousSeasonData> _seasons = [];
    private GameMode lastGameMode = GameMode.PlayWithStranger;
    private bool _hasJustCome;
    /// <summary>
    /// Minus infinity lets the very first check in ShowLeaderBoard pass, whatever the clock says.
    /// </summary>
    private double lastimeRefresh = double.NegativeInfinity;

    public int currentTab { get; private set; }

    private static GameSingleton Game => GameSingleton.Instance;
    private static SeasonLocalData Seasons => SeasonLocalData.Now;
    /// <summary>
    /// The friend list may hold the player himself, as ShowFriends looks for him there, so a single
    /// entry still counts as alone.
    /// </summary>
    private bool IsAlone => currentTab == Friends && _players.Count <= 1;
    private bool HasPodium => currentTab == Season && _players.Count >= Podium.Places;

    public override LobbyTabCode GetTabCode() => LobbyTabCode.Social;

    public override void Show()
    {
        base.Show();
        // Set before the Refresh below, which may already build the podium and use it up through
        // JustCame.
        _hasJustCome = true;
        // The other leaves are painted while this one is read.
        foreach (var picture in Walls) Resources.LoadInBackground<Sprite>("GUI/LobbyBackground/" + picture);
        sheet.KeepPainted(hiddenToo: true);
        MessageBus.Subscribe<LeaderBoardDataChangedEvent>(_ => Refresh()).AddTo(_disposable);
        MessageBus.Subscribe<FriendEvent_OnGetNewData>(_ => Refresh()).AddTo(_disposable);
        MessageBus.Subscribe<RequestUpdateGUIAfterResetSeason>(_ => Refresh()).AddTo(_disposable);
        MessageBus.Subscribe<OnUserTrophyChanged>(_ => Refresh()).AddTo(_disposable);
        MessageBus.Subscribe<OnUserExpChanged>(_ => Refresh()).AddTo(_disposable);
        MessageBus.Subscribe<OnUserDisplayNameChanged>(_ => Refresh()).AddTo(_disposable);
        MessageBus.Subscribe<PopupClosedEvent>(_ => Refresh()).AddTo(_disposable);
        Report.Send(GameAnalyticsEvent.social_screen);
        Game.FriendManager.ReloadCacheData(true);
        // One may have ended since the others were fetched.
        if (Seasons.GetListLeaderboardDataBySeason(Seasons.GetCurrentSeasonID() - 1) is null) MessageBus.Publish(new RequestUpdateSeason());
        // Friends who have just fought each other meet again here.
        if (BattleSetup.Now.GameMode == GameMode.PlayWithFriend && lastGameMode != GameMode.PlayWithFriend) SelectTab(Friends);
        // Kept so that Friends is chosen on the change into friend mode alone. If the mode is
        // still the same at the next Show, the tab stays as the player left it.
        lastGameMode = BattleSetup.Now.GameMode;
        Refresh();
    }

    /// <summary>
    /// Goes through the toggle, so that the button and the page change together: the template has
    /// the toggles call ChangeTab.
    /// </summary>
    public void SelectTab(int tabId) => tabs[tabId].IsOn = true;

    public void ChangeTab(int tabId)
    {
        // Choosing the open tab again keeps its scroll position. It also lets the template switch
        // on the first toggle while later pieces are still unset, since currentTab starts at 0.
        if (tabId == currentTab) return;
        currentTab = tabId;
        Refresh();
        // Refresh reloads with the offset kept, so a new tab has to be sent to the top here;
        // otherwise Friends would open as far down as Season was left.
        scrollerLeaderboard.Offset = 0;
        scrollerHOF.Offset = 0;
        Run(sheet.HideUntilPainted(behind: wall));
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
        // Comes after the loading above, because this notice and the goose depend on the _seasons
        // and _players just fetched.
        notifyNoHOFData.Owner.SetActive(isFame && _seasons.Count == 0);
        goose.Owner.SetActive(IsAlone);
    }

    /// <summary>
    /// One list serves two tabs by giving the sections that don't belong a count of 0. The podium
    /// takes the first Podium.Places players away from the plain rows; with fewer players than that
    /// there is no podium, and all of them get rows. Somebody alone among his friends gets no rows,
    /// just the houses.
    /// </summary>
    internal ListPlan Players() => new ListPlan()
        .Rows(Podium.Height, () => HasPodium ? 1 : 0, Podium.Build, (stage, _) => stage.Show(_players, JustCame()))
        .Rows(Houses.Height, () => currentTab == Friends ? 1 : 0, Houses.Build, (street, _) => street.Show(_players))
        .Rows(PlayerRow.Pitch, () => IsAlone ? 0 : _players.Count - (HasPodium ? Podium.Places : 0), () => LeaderBoardItemUi.Build(620, true), (row, i) =>
        {
            // Under a podium, row 0 is the player at index Podium.Places; without one, row and
            // index are the same.
            var place = i + (HasPodium ? Podium.Places : 0);
            row.SetData(_players[place], place);
        })
        .Space(120);

    internal ListPlan PastSeasons() => new ListPlan().Rows(SeasonDetailItem.Height, () => _seasons.Count, SeasonDetailItem.Build, (season, i) => season.SetData(_seasons[i])).Space(40);

    /// Once for each visit.
    private bool JustCame()
    {
        // Reading clears it, so the first podium shown in a visit gets true and later reloads get
        // false. On a page without a podium it stays set until one appears.
        var came = _hasJustCome;
        _hasJustCome = false;
        return came;
    }

    /// Asks for news now and then, and meanwhile counts what the player has won himself.
    private void ShowLeaderBoard()
    {
        // No timer runs here; the time is looked at when the Season tab refreshes. Asked at 100
        // seconds, it asks again at the first refresh after 120, by a clock that ignores time
        // scaling.
        if (Time.UnscaledNow > lastimeRefresh + refreshDeplay_inSeconds)
        {
            // Stamped before the request goes out, so that a Refresh caused by the answer doesn't
            // ask again at once.
            lastimeRefresh = Time.UnscaledNow;
            MessageBus.Publish(new RequestLeaderboardData());
        }
        Game.LeaderBoardManger.CalculateLocalData();
        ShowPlayers([.. Game.LeaderBoardManger.GetLeaderBoardData()], Game.LeaderBoardManger.GetUserLeaderBoardData());
    }

    private void ShowFriends()
    {
        var friends = Game.FriendManager.FriendList;
        // Whoever isn't in his own friend list gets his row from FriendManager instead.
        ShowPlayers(friends, friends.Find(player => player.UserId == Player.Account.UserId) ?? FriendManager.GetUserData());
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
