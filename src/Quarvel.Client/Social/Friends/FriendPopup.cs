using System.Numerics;
using Quarvel.Art.Interface;
using Quarvel.Client.App;
using Quarvel.Client.Cards;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;
using Quarvel.Client.Platform;

namespace Quarvel.Client.Social;

/// Who is at the door, who is a friend, and how one finds more.
public sealed class FriendPopup : AnimatedPopup
{
    private const int Goose = 3005;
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
        currentIndex = tabId;
        OpenPopup();
        MessageBus.Subscribe<FriendEvent_OnGetNewData>(_ => Refresh()).AddTo(_disposable);
        MessageBus.Subscribe<FriendEvent_OnGetResponse>(answer =>
        {
            if (answer.code == (byte)OperationsCode.AddFriend) _idInputField.Text = "";
        }).AddTo(_disposable);
        userIdText.Text = CacheTool.myData.beautyId ?? "";
        goose.Show(Goose);
        _toggles[tabId].IsOn = true;
        Friends.ReloadCacheData(false);
        Refresh();
        Report.Send(GameAnalyticsEvent.social_friends_screen);
    }

    internal ListPlan Plan() => new ListPlan()
        .Rows(210, () => currentIndex == Requests ? _requests.Count : 0, FriendRequestItemUi.Build, (door, i) => door.SetData(_requests[i], i))
        .Rows(PlayerRow.Pitch, () => currentIndex == FriendsPage ? _friends.Count : 0, () => LeaderBoardItemUi.Build(584, false), (row, i) => row.SetData(_friends[i], i));

    internal void OpenTab(int tabId)
    {
        if (tabId == currentIndex) return;
        currentIndex = tabId;
        Refresh();
    }

    public void CopyUserId()
    {
        Clipboard.Text = userIdText.Text;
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
        Friends.SendFriendRequest(id);
        Report.Send(GameAnalyticsEvent.social_add_friend, Report.Text(GameAnalyticsParameterName.location, "SearchByID"), Report.GameStage);
        var home = goose.RectTransform.AnchoredPosition with { X = 290 };
        Tweens.Kill(goose.Owner);
        goose.RectTransform.AnchoredPosition = home;
        goose.RectTransform.MoveAnchoredTo(home with { X = 900 }, 0.6f).Eased(Ease.InQuad).For(goose.Owner).OnComplete(() =>
        {
            goose.RectTransform.AnchoredPosition = home with { X = -300 };
            goose.RectTransform.MoveAnchoredTo(home, 0.6f).Eased(Ease.OutQuad).For(goose.Owner);
        });
    }

    private void Refresh()
    {
        (_friends, _requests) = (Friends.FriendList, Friends.FriendData.friendRequestList);
        list.SetActive(currentIndex != Add);
        addPage.SetActive(currentIndex == Add);
        waiting.Text = $"{_requests.Count}";
        waiting.Owner.Parent!.SetActive(_requests.Count > 0);
        var isEmpty = currentIndex == Requests ? _requests.Count == 0 : currentIndex == FriendsPage && _friends.Count <= 1;
        emptyText.Owner.SetActive(isEmpty);
        emptyText.Says(currentIndex == Requests ? "TITLE_NO_REQUESTS" : "TITLE_NO_FRIENDS");
        scroller.Reload(keepOffset: true);
    }
}

/// Somebody waits at the front door and looks in through its round window.
public sealed class FriendRequestItemUi : Component
{
    private const float OpenSeconds = 0.22f, KnockPause = 4, LongestAnswer = 3;

    private static readonly string[] Doors = ["Red", "Green", "Violet", "Blue"];

    private Image _door = null!, _flag = null!;
    private Portrait _face = null!;
    private Label _name = null!, _level = null!, _trophies = null!;
    private LeaderBoardDataItem? dataItem;
    private double _nextKnock;
    private bool _isAnswered;

    public void SetData(LeaderBoardDataItem player, int index)
    {
        dataItem = player;
        Shut();
        _nextKnock = Time.UnscaledNow + KnockPause * (index % Doors.Length + 1) / Doors.Length;
        _door.Sprite = Resources.Load<Sprite>("GUI/Kit/Door_" + Doors[index % Doors.Length]);
        _face.Show(player.AvatarId);
        (_name.Text, _level.Text, _trophies.Text) = (player.Name, $"{Ui.Local("TITLE_Level")} {player.Level}", $"{player.Trophy:N0}");
        var flag = player.Country == "" ? null : Resources.Find<Sprite>("GUI/CountryFlags/" + player.Country);
        (_flag.Sprite, _flag.Alpha) = (flag, flag is null ? 0 : 1);
    }

    /// The door opens before he is let in.
    public void AcceptFriendRequest()
    {
        if (!Answer(GameSingleton.Instance.FriendManager.AcceptFriend)) return;
        GameSingleton.Instance.SoundToolManager.PlaySound(SoundId.UI_MainMenu_Wellcome);
        _door.Transform.ScaleTo(new Vector3(0.2f, 1, 1), OpenSeconds).Eased(Ease.InOutSine).For(this);
    }

    /// The light behind the window goes out.
    public void DenyFriendRequest()
    {
        if (Answer(GameSingleton.Instance.FriendManager.DenyFriend)) _face.Transform.ScaleTo(0, OpenSeconds).Eased(Ease.InBack).For(this);
    }

    protected override void OnUpdate()
    {
        if (_isAnswered || Time.UnscaledNow < _nextKnock) return;
        _nextKnock = Time.UnscaledNow + KnockPause * Doors.Length;
        _door.Transform.PunchAngles(new(0, 0, 2), 0.5f, 4).For(this);
    }

    protected override void OnDisabled() => Shut();

    /// False when he has his answer already.
    private bool Answer(Action<string> send)
    {
        if (_isAnswered) return false;
        _isAnswered = true;
        CallAfter(OpenSeconds, () => send(dataItem!.UserId));
        // The server may refuse.
        CallAfter(LongestAnswer, Shut);
        return true;
    }

    private void Shut()
    {
        Tweens.Kill(this);
        _isAnswered = false;
        (_door.Transform.LocalScale, _door.Transform.LocalAngles, _face.Transform.LocalScale) = (Vector3.One, Vector3.Zero, Vector3.One);
    }

    internal static FriendRequestItemUi Build()
    {
        var place = SceneObject.Rect("Request");
        place.RectTransform.Sized(600, 206);
        var item = place.Add<FriendRequestItemUi>();
        item._door = place.Picture("Door", "GUI/Kit/Door_Red", 90, 103);
        // It hangs on the left.
        item._door.RectTransform.Pivot = new(0, 0.5f);
        item._door.RectTransform.AnchoredPosition -= new Vector2(item._door.RectTransform.Size.X / 2, 0);
        item._face = item._door.Owner.Portrait("Face", 98, 146, 112);
        item._name = place.Text("Name", 330, 170, 270, 44, Letters.OnSign with { Size = 31, Align = TextAlign.Left }, Letters.Ink);
        item._flag = place.Picture("Flag", "", 556, 168, new(60, 42));
        item._level = place.Text("Level", 262, 130, 134, 32, Letters.OnSign with { Size = 23, Align = TextAlign.Left }, Letters.Faint);
        place.Icon("Trophy", 354, 130, 38);
        item._trophies = place.Text("Trophies", 436, 130, 110, 32, Letters.OnSign with { Size = 25, Align = TextAlign.Left }, Letters.Ink);
        place.Sign("AcceptButton", Meaning.Confirm, 302, 62, 220, 76, "TITLE_LET_IN").Clicked += item.AcceptFriendRequest;
        place.Sign("DenyButton", Meaning.Neutral, 504, 62, 172, 76, "TITLE_NOT_NOW").Clicked += item.DenyFriendRequest;
        return item;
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
            for (var i = 0; i < popup._toggles.Length; i++)
            {
                var page = i;
                popup._toggles[i].Changed += isOn =>
                {
                    if (isOn) popup.OpenTab(page);
                };
            }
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
        page.Sign("CopyButton", Meaning.Neutral, 506, 768, 190, 84, "TITLE_COPY").Clicked += popup.CopyUserId;
        var meadow = page.Part("Meadow", Wide / 2, 520, 590, 360);
        meadow.Add<RectMask>();
        meadow.Picture("View", "GUI/Sights/view_2", 295, 180, new(600, 386));
        popup.goose = StageFigure.Build(meadow, 290, 70, 3);
        page.Text("FriendsNumber", Wide / 2, 296, Wide - 20, 36, Letters.OnSign with { Size = 26, Align = TextAlign.Left }, Letters.Faint).Says("TITLE_FRIENDS_NUMBER");
        popup._idInputField = page.Field("Id", Wide / 2, 232, Wide - 8, 76);
        popup._idInputField.Changed += text => popup._idInputField.Text = text.ToUpperInvariant();
        page.Sign("SendButton", Meaning.Main, Wide / 2, 112, 440, 106, "TITLE_SEND_GOOSE").Clicked += popup.SendFriendRequest;
    }
}
