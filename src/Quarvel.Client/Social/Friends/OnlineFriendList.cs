/*
 * Lists the friends who are online or in a battle, each with a way to ask for a duel. When
 * enabled, OnlineFriendList listens for news and asks FriendManager to reload; each piece of news
 * runs ShowFriends, which filters the friends anew and redraws heading, table and rows. Init draws
 * from the lists already held, without asking for new ones. The plan fills each OnlinePeopleItemUI
 * from _data, and a touch on the row or its button passes that friend to Duel.Ask.
 */
using Quarvel.Art.Interface;
using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Social;

/// Friends who are awake, to be asked for a quarrel.
public sealed class OnlineFriendList : Component
{
    // Pieces of the template
    internal Label status = null!;
    internal RecycledList scroller = null!;
    internal SceneObject nobody = null!;
    internal Image table = null!;

    private readonly Bag _disposable = new();
    private List<LeaderBoardDataItem> _data = [];

    private static FriendManager Friends => GameSingleton.Instance.FriendManager;

    public void Init() => ShowFriends();

    public void ShowFriends()
    {
        // The pattern reads as "is (Online or InBattle)", so the check against the player's own id
        // holds for both states.
        _data = Friends.FriendList.FindAll(friend => friend.UserId != Player.Account.UserId && friend.Presence is Presence.Online or Presence.InBattle);
        status.Text = Ui.Labelled("TITLE_FRIEND_ONLINE", _data.Count);
        nobody.SetActive(_data.Count == 0);
        // Somebody has tea alone until there is a friend.
        table.Sprite = Resources.Load<Sprite>("GUI/CasualMode/Tea_" + (_data.Count == 0 ? 1 : 2));
        scroller.Reload(keepOffset: true);
    }

    protected override void OnEnabled()
    {
        // Subscribed before the reload is asked for, so that its news is heard.
        MessageBus.Subscribe<FriendEvent_OnGetNewData>(_ => ShowFriends()).AddTo(_disposable);
        Friends.ReloadCacheData(true);
    }

    /// <summary>
    /// OnEnabled subscribes each time it runs; without this, every reopening would add one more
    /// listener.
    /// </summary>
    protected override void OnDisabled() => _disposable.Clear();

    /// <summary>
    /// The functions read _data when they are called, so the plan stays valid although ShowFriends
    /// replaces the whole list.
    /// </summary>
    internal ListPlan Plan() => new ListPlan().Rows(OnlinePeopleItemUI.Pitch, () => _data.Count, OnlinePeopleItemUI.Build, (row, i) => row.SetData(_data[i]));
}

/// One of them. The whole row invites.
public sealed class OnlinePeopleItemUI : Component
{
    internal const float Pitch = 104;

    /// <summary>
    /// A row is 10 lower than the pitch and sits in the middle of its cell, which leaves 5 free
    /// above and below.
    /// </summary>
    private const float Width = 580, Height = 94;

    private Portrait _face = null!;
    private Image _flag = null!;
    private Label _name = null!, _level = null!, _trophies = null!;
    private SceneObject _invite = null!, _busy = null!;
    private LeaderBoardDataItem _friend = null!;

    public void SetData(LeaderBoardDataItem friend)
    {
        // Cells are reused, and OnClick reads this field, so it has to change together with what
        // the row shows.
        _friend = friend;
        _face.Show(friend.AvatarId, socialId: friend.SocialId);
        (_name.Text, _level.Text, _trophies.Text) = (friend.Name, $"{friend.Level}", $"{friend.Trophy:N0}");
        _flag.ShowFlag(friend.Country);
        var canCome = Duel.CanAsk(friend.Presence);
        _invite.SetActive(canCome);
        _busy.SetActive(!canCome);
    }

    public void OnClick() => Duel.Ask(_friend.Name, _friend.UserId);

    internal static OnlinePeopleItemUI Build()
    {
        var cell = SceneObject.Rect("Friend");
        cell.RectTransform.Sized(Width, Pitch);
        var item = cell.Add<OnlinePeopleItemUI>();
        var row = cell.Row("Row", Width / 2, Pitch / 2, Width, Height);
        // "Face" is the row's own picture, which must exist by now; the friend's portrait is a
        // separate part named "Portrait".
        var touch = row.Add<Button>();
        (touch.Picture, touch.PressedTint) = (row.Find("Face")!.Get<Image>(), new(0.93f, 0.9f, 0.86f));
        touch.Clicked += item.OnClick;
        item._face = row.Part("Portrait", 52, Height / 2, 78, 78).Add<Portrait>().Make(78);
        item._flag = row.Picture("Flag", "", 124, 62, new(44, 30));
        item._name = row.Text("Name", 260, 62, 216, 40, Letters.OnSign with { Size = 28, Align = TextAlign.Left }, Letters.Ink).AsWritten();
        item._level = row.Badge("Level", 124, 26, "Blue");
        row.Icon("Trophy", 170, 27, 34);
        item._trophies = row.Text("Trophies", 250, 27, 110, 32, Letters.OnSign with { Size = 24, Align = TextAlign.Left }, Letters.Ink);
        var invite = row.Sign("InviteButton", Meaning.Confirm, 476, Height / 2, 184, 70, "TITLE_INVITE");
        invite.Clicked += item.OnClick;
        item._invite = invite.Owner;
        // Lies in the same place as the invite button; SetData shows exactly one of the two.
        item._busy = row.Part("Busy", 476, Height / 2, 190, 70);
        item._busy.Icon("Battle", 30, 35, 46);
        item._busy.Text("Text", 122, 35, 130, 60, Letters.OnSign with { Size = 22, Align = TextAlign.Left }, Letters.Faint).Says("TITLE_PLAYER_IN_BATTLE");
        return item;
    }
}
