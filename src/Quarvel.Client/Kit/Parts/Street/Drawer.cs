/*
 * Draws one drawer of the lobby's tab row and animates it as its toggle changes. Make builds the
 * pieces and ties the toggle to a tween of Pull. Setting Pull arranges all drawers of the row
 * again, because a drawer's left edge depends on the widths of those before it. Arrange derives
 * position and size of the pieces from Pull alone, so any moment of the movement can be drawn.
 */
namespace Quarvel.Client.Kit;

/// A page of the lobby. Pulled out it is wider, and what is in it looks over the edge.
public sealed class Drawer : Component
{
    public const float Height = 146;

    private const float Room = 720, OpenWidth = 178, Seconds = 0.16f;

    private Toggle _toggle = null!;
    private RectTransform _front = null!, _icon = null!, _plate = null!;
    private SceneObject _inside = null!, _padlock = null!;
    private Transform? _news;
    private float _pull;
    private int _place, _count;

    /// What cannot be opened yet has a padlock.
    public bool IsLocked
    {
        get => !_toggle.IsOpen;
        set
        {
            _toggle.Interactable = !value;
            _padlock.SetActive(value);
        }
    }

    /// How far it is pulled out, from 0 to 1; its neighbours make room.
    private float Pull
    {
        get => _pull;
        set
        {
            _pull = value;
            // The value is stored before this loop, since the neighbours read it when they add up
            // widths.
            foreach (var neighbour in Owner.Parent!.Children) neighbour.Get<Drawer>()?.Arrange();
        }
    }

    /// At the corner of its picture, until the drawer is open: then the news themselves are seen.
    public T News<T>(string tone = "Red") where T : BaseNotificationIcon, new()
    {
        var news = _icon.Owner.News<T>(0, 0, tone);
        _news = news.notificationObject.RectTransform.At(1, 1, 19, 9);
        return news;
    }

    internal void Make(int place, int count, string icon, string key)
    {
        (_place, _count) = (place, count);
        // The order in which the pieces are made matters: inside, front, icon and plate become
        // children 0 to 3, and Arrange relies on it when it moves the icon.
        _inside = Owner.Part("Inside", 0, Height + 8, 0, 40);
        _inside.Face("Inside").BlocksTouches = false;
        _inside.SetActive(false);
        var front = Owner.Part("Front", 0, 0, 0, 0);
        _front = front.RectTransform;
        _toggle = Owner.Add<Toggle>();
        _toggle.Picture = front.Face("Drawer");
        _icon = Owner.Icon(icon, 0, 0, 66).RectTransform;
        var plate = Owner.Piece("Plate", "Plate", 0, 0, 0, 0);
        plate.BlocksTouches = false;
        _plate = plate.Owner.Parent!.RectTransform;
        var text = _plate.Owner.With(SceneObject.Rect("Text"));
        text.RectTransform.Stretch(7, 3, 7, 3);
        var label = text.Add<Label>();
        (label.Style, label.Color) = (Letters.OnSign with { Size = 24 }, Letters.Ink);
        label.Says(key);
        _padlock = _icon.Owner.Icon("Padlock", 58, 14, 42).Owner;
        _padlock.SetActive(false);
        Owner.Add<TabButtonSound>();
        _toggle.Changed += isOn =>
        {
            Tweens.Kill(this);
            // Starts from the present Pull, so a drawer that is switched back halfway turns round
            // without a jump. OutBack overshoots, so Pull runs a little past its end before it
            // settles.
            Tweens.Value(Pull, isOn ? 1 : 0, Seconds, pull => Pull = pull).For(this).Eased(Ease.OutBack).InRealTime();
        };
    }

    protected override void OnEnabled()
    {
        // Sets the field and not the property: the drawer takes its end position at once, without
        // a tween and without arranging its neighbours.
        _pull = _toggle.IsOn ? 1 : 0;
        Arrange();
    }

    private void Arrange()
    {
        // One open drawer and the narrow ones fill the row exactly: with five, the others get
        // 135.5 each, and 4 * 135.5 + 178 is 720. It takes at least two drawers.
        var narrow = (Room - OpenWidth) / (_count - 1);
        var left = 0f;
        // The row's children have to be drawers in the order of their places.
        for (var i = 0; i < _place; i++) left += Width(Owner.Parent!.Children[i].Get<Drawer>()!);
        var wide = Width(this);
        RectTransform.Sized(wide, Height).AnchoredPosition = new(left + wide / 2, Height / 2);
        Put(_front, wide / 2, Height / 2 - 4 + Pull * 6, wide - 8, Height - 22 + Pull * 8);
        // Closed, the icon is 66 wide with its centre at 92; open, it is 106 wide with its centre
        // at 168, above the drawer's height of 146.
        Put(_icon, wide / 2, float.Lerp(92, Height + 22, Pull), 66 + Pull * 40, 66 + Pull * 40);
        Put(_plate, wide / 2, float.Lerp(34, 66, Pull), wide - 20 - Pull * 8, 38 + Pull * 12);
        Put(_inside.RectTransform, wide / 2, Height + 4, wide - 6, 40);
        // The overshoot would make the scale negative, hence the lower limit of 0.
        _news?.LocalScale = new(Math.Max(0, 1 - Pull));
        var isOpen = Pull > 0.5f;
        if (_inside.ActiveSelf == isOpen) return;
        _inside.SetActive(isOpen);
        // What is in it stands behind its front, what is painted on it before.
        _icon.Owner.SiblingIndex = isOpen ? 1 : 2;

        float Width(Drawer drawer) => float.Lerp(narrow, OpenWidth, drawer.Pull);
    }

    private static void Put(RectTransform rect, float x, float y, float width, float height) => (rect.AnchoredPosition, rect.SizeDelta) = (new(x, y), new(width, height));
}
