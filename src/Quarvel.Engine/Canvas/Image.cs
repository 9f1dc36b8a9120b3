using System.Numerics;

namespace Quarvel.Engine;

/// A picture on a canvas; without a sprite a plain rectangle.
public class Image : Graphic
{
    private (Sprite? Whole, Box Part, Sprite? Cut) _cut;

    public Sprite? Sprite { get; set; }

    public Fill Fill { get; set; }

    /// How much of it shows, from 0 to 1; only when `Fill` says from where.
    public float FillAmount { get; set; } = 1;

    /// Fits the picture into the rectangle instead of stretching it.
    public bool PreservesAspect { get; set; }

    /// From 0, in full colour, to 1, grey.
    public float Grey { get; set; }

    /// No hole and no soft edge: where it fills the view, nothing below it is drawn.
    public bool IsOpaque { get; set; }

    internal bool HidesAll => IsOpaque && Color.A >= 1 && Fill == Fill.Whole && Shown is { } sprite && sprite.Texture.Presence() >= 1;

    public override bool IsPainted => GameLoop.Draw is null || Shown?.Texture is not { } texture || (texture.Ask() & (Grey <= 0 || texture.Grey.Ask()));

    /// Stands here until the picture is painted.
    public Color Placeholder { get; set; } = Color.Clear;

    /// What comes after it under the same parent lies on it, and is not seen before it: no word without its sign.
    public bool Carries { get; set; }

    internal float Presence => Shown?.Texture.Presence() ?? 1;

    /// What a control shows in its place: pressed, locked.
    internal Sprite? Instead { get; set; }

    internal Sprite? Shown => Instead?.Texture.Ask() == true ? Instead : Sprite;

    /// The picture of now stays until the next one is painted.
    public void TurnInto(Sprite? next) => (Sprite, Instead) = (Shown, next);

    public void SetNativeSize()
    {
        if (Sprite is not null) RectTransform.Size = Sprite.Size;
    }

    public override void Draw(Painter painter, Color tint)
    {
        var (box, world, color) = (Area, Transform.World, Color * tint);
        var shown = Fill == Fill.Whole ? 1 : Math.Clamp(FillAmount, 0, 1);
        if (shown <= 0) return;
        if (Presence is < 1 and var presence) DrawPlaceholder(painter, world, box, Placeholder.Faded(color.A * (1 - presence)));
        if (shown >= 1 && Shown is { } whole) painter.Picture(whole, world, box, color, Grey);
        else if (Fill is Fill.Clockwise or Fill.CounterClockwise && shown < 1) Pie.Draw(painter, this, world, box, color, Fill == Fill.Clockwise ? shown : -shown);
        else DrawStrip(painter, world, box, color, shown);
    }

    private Box Area
    {
        get
        {
            var box = RectTransform.Box;
            if (!PreservesAspect || Shown is not { } sprite) return box;
            var size = sprite.Size * Math.Min(box.Width / sprite.Size.X, box.Height / sprite.Size.Y);
            return new(box.Center - size / 2, size);
        }
    }

    /// Most pictures have room for their shadow around them, so it keeps away from the edge.
    private static void DrawPlaceholder(Painter painter, in Matrix4x4 world, Box box, Color color)
    {
        if (color.A <= 0) return;
        var margin = new Vector2(MathF.Min(12, MathF.Min(box.Width, box.Height) * 0.15f));
        painter.Part(null, world, new(box.Min + margin, box.Size - 2 * margin), default, default, color);
    }

    private void DrawStrip(Painter painter, in Matrix4x4 world, Box box, Color color, float shown)
    {
        var part = Fill.Part(shown);
        var strip = new Box(box.Min + part.Min * box.Size, part.Size * box.Size);
        if (Shown is not { } sprite)
        {
            painter.Part(null, world, strip, default, default, color);
            return;
        }
        if (sprite.Border == default) painter.Picture(Cut(sprite, part), world, strip, color, Grey);
        else if (KeepsEnds(sprite)) painter.Picture(sprite, world, strip, color, Grey);
        else
        {
            painter.Clip(strip.InWorld(world));
            painter.Picture(sprite, world, box, color, Grey);
            painter.Unclip();
        }
    }

    /// A bar whose only borders are its two ends grows with them; other pictures are cut straight.
    private bool KeepsEnds(Sprite sprite) =>
        Fill is Fill.FromLeft or Fill.FromRight ? sprite.Border is { Y: 0, W: 0 } : sprite.Border is { X: 0, Z: 0 };

    private Sprite Cut(Sprite whole, Box part)
    {
        if (_cut.Whole != whole || _cut.Part != part)
        {
            var (region, size) = (whole.Region, part.Size * whole.Region.Size);
            var corner = region.Min + new Vector2(part.Min.X, 1 - part.Max.Y) * region.Size;
            _cut = (whole, part, whole with { Region = new(corner, size) });
        }
        return _cut.Cut!;
    }
}
