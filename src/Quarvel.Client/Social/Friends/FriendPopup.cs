/*
 * Shows friend requests, friends and a page for adding somebody by id, in three tabs of one popup.
 * FriendTemplate builds the pieces and wires toggles, field and buttons to the popup; CustomInit
 * then opens it at a tab, listens on the message bus and asks FriendManager to reload. Refresh
 * takes both lists from FriendManager and redraws, on opening, on a change of tab and on news. The
 * list plan reads currentIndex and those lists through its functions, so a change to them shows
 * only after the scroller reloads.
 */
using Quarvel.Client.App;
using Quarvel.Client.Cards;
using Quarvel.Client.Kit;
using Quarvel.Client.Platform;

namespace Quarvel.Client.Social;

/// Who is at the door, who is a friend, and how one finds more.
public sealed class FriendPopup : AnimatedPopup
{
    internal const int Goose = 3005;
    internal const int Requests = 0, FriendsPage = 1, Add = 2;

    // Pieces of the template
    internal Toggle[] _toggles = [];
    internal SceneObject list = null!, addPage = null!;
    internal RecycledList scroller = null!;
    internal Label emptyText = null!, userIdText = null!, waiting = null!;
    internal TextInput _idInputField = null!;
    internal StageFigure goose = null!;

    private List<LeaderBoardDataItem> _friends = [], _requests = [];
    private int currentIndex;

    private static FriendManager Friends => GameSingleton.Instance.FriendManager;

    public void CustomInit(int tabId)
    {
        Init(BasePopupType.Overlay);
        // Set before the toggle is switched on below: if that calls OpenTab, the tab is already
        // current and OpenTab returns without a second Refresh.
        currentIndex = tabId;
        OpenPopup();
        // Listening begins before ReloadCacheData is called, so news from that reload finds a
        // listener.
        MessageBus.Subscribe<FriendEvent_OnGetNewData>(_ => ShowNews()).AddTo(_disposable);
        MessageBus.Subscribe<FriendEvent_OnGetResponse>(answer =>
        {
            // The typed id stays in the field until an answer to an AddFriend request arrives, not
            // merely until it is sent.
            if (answer.code == (byte)OperationsCode.AddFriend) _idInputField.Text = "";
        }).AddTo(_disposable);
        userIdText.Text = Player.Me.beautyId ?? "";
        goose.Show(Goose);
        _toggles[tabId].IsOn = true;
        Friends.ReloadCacheData(false);
        Refresh();
        // Who comes to add somebody has the number at hand.
        if (tabId == Add) _idInputField.Edit();
        Report.Send(GameAnalyticsEvent.social_friends_screen);
    }

    /// <summary>
    /// Two kinds of rows share one scroller, and the kind that is not on show counts zero. With 3
    /// requests and 5 friends, tab 0 gives 3 doors and no player rows, tab 1 gives no doors and 5
    /// player rows, and tab 2 gives neither.
    /// </summary>
    internal ListPlan Plan() => new ListPlan()
        .Rows(210, () => currentIndex == Requests ? _requests.Count : 0, FriendRequestItemUi.Build, (door, i) => door.SetData(_requests[i], i))
        .Rows(PlayerRow.Pitch, () => currentIndex == FriendsPage ? _friends.Count : 0, () => LeaderBoardItemUi.Build(584, false), (row, i) => row.SetData(_friends[i], i));

    internal void OpenTab(int tabId)
    {
        if (tabId == currentIndex) return;
        currentIndex = tabId;
        Refresh();
    }

    public static void CopyUserId()
    {
        Clipboard.Text = Player.Me.beautyId ?? "";
        Toast.Tell("TITLE_CopyIdToClipBoard");
    }

    /// The goose carries the request.
    public void SendFriendRequest()
    {
        var id = _idInputField.Text.Trim();
        if (id == "")
        {
            goose.Transform.PunchScale(new(0.06f, 0, 0), 0.3f, 3).For(goose.Owner);
            Toast.Warn("TITLE_InvalidUserId");
            return;
        }
        Friends.SendFriendRequest(id, AddFriendLocation.SearchByID);
        // Only X is reset, so a second request during a flight starts from 290 again and not from
        // wherever the goose was. It flies out to 900, is put at -300 while the meadow's mask
        // hides it, and glides back to 290, as if it had gone round.
        var home = goose.RectTransform.AnchoredPosition with { X = 290 };
        Tweens.Kill(goose.Owner);
        goose.RectTransform.AnchoredPosition = home;
        goose.RectTransform.MoveAnchoredTo(home with { X = 900 }, 0.6f).Eased(Ease.InQuad).For(goose.Owner).OnComplete(() =>
        {
            goose.RectTransform.AnchoredPosition = home with { X = -300 };
            goose.RectTransform.MoveAnchoredTo(home, 0.6f).Eased(Ease.OutQuad).For(goose.Owner);
        });
    }

    /// The doors that were just answered go open or dark first.
    private void ShowNews()
    {
        // A reload calls SetData on the doors, which shuts them and would cut the movement short.
        // While one still moves, the redraw is put off by another 0.22 seconds and the check is
        // made again.
        if (scroller.Cells.Any(cell => cell.GetInChildren<FriendRequestItemUi>() is { IsMoving: true })) CallAfter(FriendRequestItemUi.OpenSeconds, ShowNews);
        else Refresh();
    }

    private void Refresh()
    {
        (_friends, _requests) = (Friends.FriendList, Friends.FriendData.friendRequestList);
        list.SetActive(currentIndex != Add);
        addPage.SetActive(currentIndex == Add);
        waiting.Text = $"{_requests.Count}";
        waiting.Owner.Parent!.SetActive(_requests.Count > 0);
        // A friend list with a single entry counts as empty too, while requests are empty only at
        // zero. OnlineFriendList filters the player's own id out of the same FriendList. The Add
        // tab is never empty in this sense.
        var isEmpty = currentIndex == Requests ? _requests.Count == 0 : currentIndex == FriendsPage && _friends.Count <= 1;
        emptyText.Owner.SetActive(isEmpty);
        emptyText.Says(currentIndex == Requests ? "TITLE_NO_REQUESTS" : "TITLE_NO_FRIENDS");
        // Keeps the scroll position, so that news does not throw the reader back to the top.
        scroller.Reload(keepOffset: true);
    }
}

[Template("Prefabs/Friend/FriendPopup")]
internal static class FriendTemplate
{
    private const float Wide = 608, Tall = 880;

    private static SceneObject Build() => Ui.Popup<FriendPopup>(688, 1110)
        .Ribbon("TITLE_FRIENDS", "Blue")
        .WayOut()
        .Part(58, (popup, place) =>
        {
            popup._toggles = place.Tabs("Tabs", Wide / 2, 29, Wide, ("Requests", "TITLE_REQUESTS"), ("Friends", "TITLE_FRIENDS"), ("Add", "TITLE_ADD"));
            popup._toggles.WhenChosen(popup.OpenTab);
            popup.waiting = place.Badge("Waiting", 190, 50);
        })
        .Part(Tall, (popup, place) =>
        {
            popup.list = place.Part("Lists", Wide / 2, Tall / 2, Wide, Tall);
            popup.scroller = popup.list.List("List", popup.Plan());
            popup.emptyText = popup.list.Text("Empty", Wide / 2, Tall / 2, 480, 160, Letters.OnPaper with { Size = 30 }, Letters.Faint);
            BuildAdd(popup, popup.addPage = place.Part("AddPage", Wide / 2, Tall / 2, Wide, Tall));
        })
        .Done();

    private static void BuildAdd(FriendPopup popup, SceneObject page)
    {
        page.Text("YourNumber", Wide / 2, 836, Wide - 20, 36, Letters.OnSign with { Size = 26, Align = TextAlign.Left }, Letters.Faint).Says("TITLE_YOUR_NUMBER");
        popup.userIdText = page.Tag("Number", 200, 768, 390, 80, tone: "Slip");
        page.Sign("CopyButton", Meaning.Neutral, 506, 768, 190, 84, "TITLE_COPY").Clicked += FriendPopup.CopyUserId;
        var meadow = page.Part("Meadow", Wide / 2, 520, 590, 360);
        meadow.Add<RectMask>();
        meadow.Picture("View", "GUI/Sights/view_2", 295, 180, new(600, 386));
        popup.goose = StageFigure.Build(meadow, 290, 70, 3);
        page.Text("FriendsNumber", Wide / 2, 296, Wide - 20, 36, Letters.OnSign with { Size = 26, Align = TextAlign.Left }, Letters.Faint).Says("TITLE_FRIENDS_NUMBER");
        popup._idInputField = page.Field("Id", Wide / 2, 232, Wide - 8, 76);
        popup._idInputField.Entered += _ => popup.SendFriendRequest();
        // Ids are put in capitals as they are typed. The invariant form keeps the result the same
        // in every language setting; Turkish rules, for one, would turn i into a dotted capital.
        popup._idInputField.Changed += text => popup._idInputField.Text = text.ToUpperInvariant();
        page.Sign("SendButton", Meaning.Main, Wide / 2, 112, 440, 106, "TITLE_SEND_GOOSE").Clicked += popup.SendFriendRequest;
    }
}
