/*
 * Centres a sign's icon and text as one group. Make builds both, with sizes taken from the sign's
 * height, and Arrange measures the text and moves them.
 */
namespace Quarvel.Client.Kit;

/// Keeps a sign's icon and text together in its middle.
public sealed class SignContent : Layout
{
    private const float Gap = 8;

    private Label _label = null!;
    private RectTransform? _icon;

    public SetTextBlock Text { get; private set; } = null!;

    public void Make(float height, string? icon, Color color, string key)
    {
        if (icon is not null)
        {
            var size = height * 0.66f;
            var picture = Owner.Icon(icon, 0, 0, size);
            // No word before its picture.
            (picture.Carries, _icon) = (true, picture.RectTransform);
            (_icon.AnchorMin, _icon.AnchorMax) = (new(0, 0.5f), new(0, 0.5f));
        }
        var text = Owner.With(SceneObject.Rect("Text"));
        text.RectTransform.Stretch();
        _label = text.Add<Label>();
        (_label.Style, _label.Color) = (Letters.OnSign with { Size = 8 + height * 0.33f, Wraps = true, LineSpacing = 0.9f }, color);
        Text = _label.Says(key).Block();
    }

    public override void Arrange()
    {
        // Without an icon the text keeps the full stretch that Make gave it.
        if (_icon is null) return;
        var (room, icon) = (RectTransform.Size.X, _icon.Size.X);
        // The text gets at most the room beside the icon. With room 200, icon 40 and text 100,
        // left is 26: the icon's centre lies at 46 and the text runs from 74 to 174.
        var text = _label.Text == "" ? 0 : Math.Min(_label.Measure(10000).X, room - icon - Gap);
        var left = (room - icon - (text > 0 ? Gap + text : 0)) / 2;
        _icon.AnchoredPosition = new(left + icon / 2, 0);
        _label.RectTransform.Stretch(text > 0 ? left + icon + Gap : 0, 0, text > 0 ? left : 0, 0);
    }
}
