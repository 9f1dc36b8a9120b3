using System.Numerics;

namespace Quarvel.Engine;

/// A picture in the field that fills up with colour: a bar, or the face of a clock.
public sealed class GaugeRenderer : Renderer
{
    public Sprite? Sprite { get; set; }

    /// In its object's units; null for the sprite's own.
    public Vector2? Size { get; set; }

    /// From 0 to 1.
    public float Amount { get; set; }

    public Fill Fill { get; set; } = Fill.FromLeft;

    /// Of the whole picture, below the filled part.
    public Color Background { get; set; } = Color.Black;

    /// The filled part goes from one colour to the other as it grows.
    public Color LowColor { get; set; } = Color.White;

    public Color HighColor { get; set; } = Color.White;

    public override void Draw(Painter painter, Camera camera)
    {
        if (Sprite is not { } sprite) return;
        var size = Size ?? sprite.Size * Unit;
        var box = new Box(-sprite.Pivot * size, size);
        var world = Transform.World;
        var amount = Math.Clamp(Amount, 0, 1);
        if (Background.A > 0) painter.Box(sprite, world, box, Background);
        if (amount == 0) return;
        var color = Color.Lerp(LowColor, HighColor, amount);
        if (Fill is Fill.Clockwise or Fill.CounterClockwise) Pie.Draw(painter, sprite, sprite.Texture, world, box, color, Fill == Fill.Clockwise ? amount : -amount);
        else DrawStrip(painter, sprite, world, box, Fill.Part(amount), color);
    }

    private static void DrawStrip(Painter painter, Sprite sprite, in Matrix4x4 world, Box box, Box part, Color color)
    {
        var texture = sprite.Texture;
        var (region, texels) = (sprite.Region, new Vector2(texture.Width, texture.Height));
        var from = (region.Min + new Vector2(part.Min.X, 1 - part.Max.Y) * region.Size) / texels;
        var to = (region.Min + new Vector2(part.Max.X, 1 - part.Min.Y) * region.Size) / texels;
        painter.Part(texture, world, new(box.Min + part.Min * box.Size, part.Size * box.Size), from, to, color);
    }
}
