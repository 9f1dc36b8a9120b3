using System.Numerics;

namespace Quarvel.Engine;

/// A text on a canvas. Tags: color, size, b, sprite, br.
public sealed class Label : Graphic, IHasContent
{
    private readonly TextBlock _block = new();

    public Label() => BlocksTouches = false;

    public string Text { get; set => field = value ?? ""; } = "";

    public TextStyle Style { get; set; } = TextStyle.Plain;

    /// Off for what players wrote: it shows as it stands.
    public bool ReadsTags { get; set; } = true;

    /// The room that the text wants in its rectangle's width.
    public Vector2 PreferredSize => Measure(RectTransform.Size.X);

    Vector2 IHasContent.ContentSize => PreferredSize;

    /// How large the letters are after they shrank to fit.
    public float FontSize
    {
        get
        {
            Place();
            return _block.FontSize;
        }
    }

    public int LineCount
    {
        get
        {
            Place();
            return _block.LineCount;
        }
    }

    public Vector2 Measure(float width)
    {
        _block.Read(Text, Style, ReadsTags);
        return _block.Measure(width);
    }

    public override void Draw(Painter painter, Color tint)
    {
        Place();
        var canvas = GetInParents<Canvas>()!.Root.Transform.World;
        _block.Draw(painter, Transform.World, Color, tint, new Vector2(canvas.M21, canvas.M22).Length());
    }

    protected internal override bool Overflows => true;

    internal Pen Before(int sign)
    {
        Place();
        return _block.Before(sign);
    }

    internal int At(Vector2 point)
    {
        Place();
        return _block.At(point);
    }

    private void Place()
    {
        _block.Read(Text, Style, ReadsTags);
        _block.Place(RectTransform.Box);
    }
}
