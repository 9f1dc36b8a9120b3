/*
 * Makes the building blocks that the gallery's pages share: painted sprites, placed boxes, and
 * list rows with labels and stands for moving figures. A page calls Row first, then Write and
 * Stand to fill it. Only the row backgrounds are kept between calls, which is why those three go
 * through an instance.
 */
using Quarvel.Art.Interface;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Engine;
using SkiaSharp;

namespace Quarvel.Desktop.TestScenes.Gallery;

/// What the gallery's pages are made of.
internal sealed class Kit
{
    public const float Width = 660;

    private static readonly TextStyle Ink = new() { Size = 26, SmallestSize = 14 };

    /// <summary>
    /// Backgrounds by row height: rows of one height share a sprite, and the strip is painted only
    /// for the first.
    /// </summary>
    private readonly Dictionary<float, Sprite> _rows = [];

    public static Sprite Draw(float width, float height, Action<SKCanvas> paint) =>
        Sketch.Draw(width, height, 2, paint, 0).ToSprite() with { Pivot = new(0.5f) };

    public static SceneObject Box(SceneObject? parent, string name, float x, float y, float width, float height)
    {
        var made = SceneObject.Rect(name);
        made.RectTransform.Sized(width, height).AnchoredPosition = new(x, y);
        // Without a parent the new box is returned loose, as Row needs it, since the list takes
        // the row in later.
        return parent?.With(made) ?? made;
    }

    public SceneObject Row(float height)
    {
        if (!_rows.TryGetValue(height, out var strip)) _rows[height] = strip = Draw(Width, height, canvas => canvas.Row(Brush.At(4, 3, Width - 8, height - 10)));
        var row = Box(null, "Row", 0, 0, Width, height);
        row.Add<Image>().Sprite = strip;
        return row;
    }

    public void Write(SceneObject row, float x, float y, float width)
    {
        // Labels let touches through, so a press on the name still reaches the button on the row.
        var label = Box(row, "Name", x, y, width, 60).Add<Label>();
        (label.Style, label.Color, label.BlocksTouches) = (Ink, Engine.Color.Hex("#4A3524"), false);
    }

    public void Stand(SceneObject row, float x, float y)
    {
        var place = Box(row, "Show", x, y, 10, 10);
        // Show looks for the FigureImage on its own object, so the two have to sit together.
        place.Add<FigureImage>().BlocksTouches = false;
        place.Add<Show>();
    }
}
