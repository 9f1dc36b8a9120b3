using System.Numerics;

namespace Quarvel.Client.Kit;

/// Short ways to build screens. Places are counted from the lower left corner of the parent; who wants to hang a thing elsewhere says so afterwards with `RectTransform.At`.
public static partial class Ui
{
    /// A rectangle around a point.
    public static SceneObject Part(this SceneObject parent, string name, float x, float y, float width, float height)
    {
        var part = parent.With(SceneObject.Rect(name));
        (part.RectTransform.AnchorMin, part.RectTransform.AnchorMax) = (Vector2.Zero, Vector2.Zero);
        (part.RectTransform.AnchoredPosition, part.RectTransform.SizeDelta) = (new(x, y), new(width, height));
        return part;
    }

    /// A picture at its own size, or stretched to another.
    public static Image Picture(this SceneObject parent, string name, string path, float x, float y, Vector2? size = null)
    {
        var sprite = Resources.Load<Sprite>(path);
        var (width, height) = size is { } asked ? (asked.X, asked.Y) : (sprite?.Size.X ?? 0, sprite?.Size.Y ?? 0);
        var image = parent.Part(name, x, y, width, height).Add<Image>();
        image.BlocksTouches = false;
        image.Show(sprite);
        return image;
    }

    /// Without a picture a plain box would stand there.
    public static void Show(this Image image, Sprite? sprite) => (image.Sprite, image.Alpha) = (sprite, sprite is null ? 0 : 1);

    public static Label Text(this SceneObject parent, string name, float x, float y, float width, float height, TextStyle style, Color? color = null)
    {
        var label = parent.Part(name, x, y, width, height).Add<Label>();
        (label.Style, label.Color) = (style, color ?? Letters.Chalk);
        return label;
    }

    /// Light runs over that part of it.
    /// `every`: Seconds; 0 for only when it is asked to.
    public static Gleam Gleam(this SceneObject thing, float x, float y, float width, float height, float every = 0) => thing.Part("Gleam", x, y, width, height).Add<Gleam>().Make(every);

    /// Takes the finger without being seen.
    public static void TouchArea(this SceneObject thing)
    {
        var area = thing.Add<Image>();
        area.Color = Color.Clear;
    }

    public static Button Press(this Image picture)
    {
        picture.BlocksTouches = true;
        var button = picture.Owner.Add<Button>();
        (button.Picture, button.PressedScale) = (picture, 0.92f);
        return button;
    }
}
