/*
 * Lets the player choose an avatar, with a large preview beside a grid of faces. Init reads the
 * choices and the present avatar; a touched PlayerAvatarItem reports its index to the popup, which
 * updates the preview and reloads the grid so that the mark moves. Nothing is stored or sent until
 * ClosePopup, and then only if the choice differs from the one at opening.
 */
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Platform;

namespace Quarvel.Client.Social;

/// A fairground board with a hole for the head. What is chosen counts when it closes.
public sealed class PickAvatarPopup : AnimatedPopup
{
    private const float PopSeconds = 0.26f;

    // Pieces of the template
    internal RecycledList scroller = null!;
    internal Image head = null!;

    private List<PlayerAvatarCellData> _data = [];
    /// <summary>
    /// The choice now, and the one last stored; a difference between them is what ClosePopup has to
    /// send.
    /// </summary>
    private int currentAvatarIndex, preAvatarIndex;

    internal int Count => _data.Count;

    public override void Init(BasePopupType type)
    {
        base.Init(type);
        _data = GameSingleton.Instance.GameConfigManager.GetAvatarList();
        // A player without avatar data starts at avatar 0.
        currentAvatarIndex = preAvatarIndex = Player.Me.playerAvatarData?.avatarIndex ?? 0;
        ShowHead();
        // It comes when its pictures are painted.
        scroller.Reload();
        OpenPopup();
    }

    public override void ClosePopup()
    {
        // A popup that is not open or is already closing sends nothing, nor does a choice that
        // went back to where it began.
        if (IsOpen && !IsClosing && currentAvatarIndex != preAvatarIndex)
        {
            preAvatarIndex = currentAvatarIndex;
            (Player.Me.playerAvatarData ??= new()).avatarIndex = currentAvatarIndex;
            // The player's data is changed before the events go out, because PlayerProfilePopup
            // reads the avatar from there when it hears PopupClosedEvent.
            MessageBus.Publish(new RequestChangeAvatar(currentAvatarIndex));
            MessageBus.Publish(new PopupClosedEvent("PickAvatarPopup"));
        }
        base.ClosePopup();
    }

    internal void Fill(PlayerAvatarItem item, int place) => item.SetData(_data[place], currentAvatarIndex);

    internal void OnAvatarClicked(int index)
    {
        currentAvatarIndex = index;
        ShowHead();
        // A quick second choice would otherwise have two tweens pulling at the same scale.
        Tweens.Kill(head.Transform);
        head.Transform.LocalScale = new(1, 0.2f, 1);
        head.Transform.ScaleTo(Vector3.One, PopSeconds).Eased(Ease.OutBack).For(head.Transform);
        scroller.Reload(keepOffset: true);
    }

    /// <summary>
    /// If the index is unknown or has no sprite, the last head stays in the board.
    /// </summary>
    private void ShowHead() => head.Sprite = _data.Find(choice => choice.index == currentAvatarIndex)?.sprite ?? head.Sprite;
}

/// One face to choose.
public sealed class PlayerAvatarItem : Component
{
    internal Image avatarImage = null!;
    internal SceneObject selectedImage = null!, glow = null!;

    public int index { get; private set; }

    public void SetData(PlayerAvatarCellData choice, int current)
    {
        index = choice.index;
        avatarImage.Show(choice.sprite);
        selectedImage.SetActive(index == current);
        glow.SetActive(index == current);
    }

    /// <summary>
    /// Finds the popup through its parents, so the item works only inside it and does nothing
    /// elsewhere.
    /// </summary>
    public void OnClicked() => Owner.GetInParents<PickAvatarPopup>()?.OnAvatarClicked(index);
}

[Template("Prefabs/Popups/ChangeAvatarPopup")]
internal static class PickAvatarTemplate
{
    private const int InRow = 4;

    private static SceneObject Build() => Ui.Popup<PickAvatarPopup>(688, 1000)
        .Ribbon("TITLE_AVATAR", "Blue")
        .WayOut()
        .Part(860, (popup, place) =>
        {
            place.Picture("Strongman", "GUI/Kit/Strongman", 100, 430);
            popup.head = place.Picture("Head", "GUI/Faces/card_0", 100, 664, new(140, 144));
            popup.head.RectTransform.Pivot = new(0.5f, 0.1f);
            // The pivot lies a tenth up the head, so the pop grows from the neck. A head 144 high
            // centred at 664 has its bottom at 592, and 592 + 14.4 is about 606, so it stays in
            // place.
            popup.head.RectTransform.AnchoredPosition = new(100, 606);
            // Four tiles of 100 fill the width of 400.
            popup.scroller = place.Part("Faces", 406, 430, 400, 860).List("List", new ListPlan().Tiles(InRow, 100, () => popup.Count, Face, popup.Fill));
        })
        .Done();

    private static PlayerAvatarItem Face()
    {
        var place = SceneObject.Rect("Avatar");
        place.RectTransform.Sized(96, 96);
        var item = place.Add<PlayerAvatarItem>();
        var glow = place.Picture("Glow", "GUI/Kit/Glow", 48, 48, new(150, 150));
        glow.Color = Color.Hex("#22D3C4");
        item.glow = glow.Owner;
        item.avatarImage = place.Picture("Face", "", 48, 48, new(92, 95));
        item.avatarImage.Press().Clicked += item.OnClicked;
        item.selectedImage = place.Picture("Check", "GUI/Home/Done", 80, 18, new(38, 38)).Owner;
        return item;
    }
}
