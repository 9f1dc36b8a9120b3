/*
 * Shows one friend request as a door with a face in its window, and takes the player's answer. The
 * list builds cells with Build and reuses them through SetData; accepting or denying goes through
 * Answer, which lets one answer through and hands the id to FriendManager. Shut brings the door
 * back to its resting state, before a new person, when the cell is disabled, and some seconds
 * after an answer. IsMoving tells FriendPopup to hold back its redraw while the door still moves.
 */
using System.Numerics;
using Quarvel.Art.Interface;
using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Social;

/// Somebody waits at the front door and looks in through its round window.
public sealed class FriendRequestItemUi : Component
{
    internal const float OpenSeconds = 0.22f;
    private const float KnockPause = 4, LongestAnswer = 3;

    /// <summary>
    /// The number of colours also sets the rhythm of the knocking.
    /// </summary>
    private static readonly string[] Doors = ["Red", "Green", "Violet", "Blue"];

    private Image _door = null!, _flag = null!;
    private Portrait _face = null!;
    private Label _name = null!, _level = null!, _trophies = null!;
    private LeaderBoardDataItem? dataItem;
    private double _nextKnock, _answered;
    private bool _isAnswered;

    /// The door goes open, or dark.
    internal bool IsMoving => _isAnswered && Time.UnscaledNow < _answered + OpenSeconds;

    public void SetData(LeaderBoardDataItem player, int index)
    {
        // The second tap of a double one was not meant for whoever steps up next.
        if (dataItem is not null && dataItem.UserId != player.UserId) Pointer.Startle(Owner);
        dataItem = player;
        Shut();
        // Neighbouring doors knock one after another: places 0 to 3 wait 4 * 1 / 4 = 1, then 2, 3
        // and 4 seconds, and place 4 waits 1 again. OnUpdate then repeats each after 4 * 4 = 16
        // seconds, which keeps them a second apart.
        _nextKnock = Time.UnscaledNow + KnockPause * (index % Doors.Length + 1) / Doors.Length;
        _door.Sprite = Resources.Load<Sprite>("GUI/Kit/Door_" + Doors[index % Doors.Length]);
        _face.Show(player.AvatarId, socialId: player.SocialId);
        (_name.Text, _level.Text, _trophies.Text) = (player.Name, $"{Ui.Local("TITLE_Level")} {player.Level}", $"{player.Trophy:N0}");
        _flag.ShowFlag(player.Country);
    }

    /// The door opens before he is let in.
    public void AcceptFriendRequest()
    {
        // Without an accepted answer there is neither sound nor movement, so a second tap does
        // nothing.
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

    protected override void OnDisabled()
    {
        Shut();
        // With no person set, Answer refuses, and the next SetData does not startle the pointer.
        dataItem = null;
    }

    /// False when he has his answer already.
    private bool Answer(Action<string> send)
    {
        if (_isAnswered || dataItem is null) return false;
        (_isAnswered, _answered) = (true, Time.UnscaledNow);
        send(dataItem.UserId);
        // The server may refuse.
        CallAfter(LongestAnswer, Shut);
        return true;
    }

    private void Shut()
    {
        // Running tweens go first, or they would write over the scales and angles restored below.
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
        // Moving the pivot from the middle to the left edge would shift the picture by half its
        // width; this takes the shift back. The door then narrows towards its left edge when it
        // opens.
        item._door.RectTransform.AnchoredPosition -= new Vector2(item._door.RectTransform.Size.X / 2, 0);
        // The face is a child of the door, so it narrows along with an opening door, while a
        // refusal shrinks the face alone.
        item._face = item._door.Owner.Portrait("Face", 98, 146, 112);
        item._name = place.Text("Name", 330, 170, 270, 44, Letters.OnSign with { Size = 31, Align = TextAlign.Left }, Letters.Ink).AsWritten();
        item._flag = place.Picture("Flag", "", 556, 168, new(60, 42));
        item._level = place.Text("Level", 262, 130, 134, 32, Letters.OnSign with { Size = 23, Align = TextAlign.Left }, Letters.Faint);
        place.Icon("Trophy", 354, 130, 38);
        item._trophies = place.Text("Trophies", 436, 130, 110, 32, Letters.OnSign with { Size = 25, Align = TextAlign.Left }, Letters.Ink);
        place.Sign("AcceptButton", Meaning.Confirm, 302, 62, 220, 76, "TITLE_LET_IN").Clicked += item.AcceptFriendRequest;
        place.Sign("DenyButton", Meaning.Neutral, 504, 62, 172, 76, "TITLE_NOT_NOW").Clicked += item.DenyFriendRequest;
        return item;
    }
}
