using System.Numerics;

namespace Quarvel.Engine;

/// Shade darkens what lies below by the picture's colour: white makes it black.
public enum Blend { Normal, Add, Shade }

/// A corner of a quad: where it is in the world, which texture point (0 to 1, from the upper left) and which colour it shows.
public readonly record struct Corner(Vector2 At, Vector2 Texel, Color Color);

/// What everything visible draws itself on. The window's painter batches for the graphics device; tests use one that takes notes.
public abstract class Painter
{
    /// All that follows is seen through that camera.
    public virtual void Look(Camera camera) { }

    /// Device pixels to a world unit, for what must be drawn sharp.
    public virtual float PixelsPerUnit => 100;

    /// The nearest point of the world where a pixel begins.
    public virtual Vector2 Snap(Vector2 world) => world;

    /// Corners go round: lower left, upper left, upper right, lower right. No texture means plain colour.
    public abstract void Quad(Texture? texture, in Corner a, in Corner b, in Corner c, in Corner d, Blend blend = Blend.Normal);

    /// Nothing outside this world rectangle is drawn until `Unclip`; clips nest.
    public abstract void Clip(Box world);

    /// `softness`: From the left, lower, right and upper edge, in world units: there things fade out.
    public virtual void Clip(Box world, Vector4 softness) => Clip(world);

    public abstract void Unclip();

    /// After a drawing that broke off in the middle.
    public virtual void UnclipAll() { }

    /// A whole sprite stretched over a box in the matrix's coordinates.
    public void Box(Sprite sprite, in Matrix4x4 world, Box box, Color color, Blend blend = Blend.Normal)
    {
        var texture = sprite.Texture;
        var scale = new Vector2(1f / texture.Width, 1f / texture.Height);
        Part(texture, world, box, sprite.Region.Min * scale, sprite.Region.Max * scale, color, blend);
    }

    /// A sprite over a box, its borders unstretched, with less colour or more light.
    public void Picture(Sprite sprite, in Matrix4x4 world, Box box, Color color, float grey = 0, float flash = 0, float unit = 1)
    {
        var presence = sprite.Texture.Presence();
        if (presence <= 0) return;
        color = color.Faded(presence);
        // It keeps its colours until it is painted without them.
        if (grey > 0) grey *= sprite.Texture.Grey.Presence();
        if (grey < 1) Sliced(sprite, sprite.Texture, world, box, color, unit, Blend.Normal);
        if (grey > 0) Sliced(sprite, sprite.Texture.Grey, world, box, color.Faded(grey), unit, Blend.Normal);
        if (flash > 0) Sliced(sprite, sprite.Texture, world, box, color.Faded(flash), unit, Blend.Add);
    }

    /// Only what a sprite covers, in one colour.
    public void Shape(Sprite sprite, in Matrix4x4 world, Box box, Color color)
    {
        if (!sprite.Texture.Ask()) return;
        var scale = new Vector2(1f / sprite.Texture.Width, 1f / sprite.Texture.Height);
        Part(sprite.Texture.Shape, world, box, sprite.Region.Min * scale, sprite.Region.Max * scale, color);
    }

    private void Sliced(Sprite sprite, Texture texture, in Matrix4x4 world, Box box, Color color, float unit, Blend blend)
    {
        var scale = new Vector2(1f / texture.Width, 1f / texture.Height);
        if (sprite.Border == default)
        {
            Part(texture, world, box, sprite.Region.Min * scale, sprite.Region.Max * scale, color, blend);
            return;
        }
        var border = sprite.Border * unit;
        // Borders that don't fit share what room there is.
        border *= Math.Min(1, Math.Min(box.Width / Math.Max(0.001f, border.X + border.Z), box.Height / Math.Max(0.001f, border.Y + border.W)));
        var (region, edge) = (sprite.Region, sprite.Border * sprite.PixelsPerUnit);
        ReadOnlySpan<float> x = [box.Min.X, box.Min.X + border.X, box.Max.X - border.Z, box.Max.X];
        ReadOnlySpan<float> y = [box.Max.Y, box.Max.Y - border.W, box.Min.Y + border.Y, box.Min.Y];
        ReadOnlySpan<float> u = [region.Min.X, region.Min.X + edge.X, region.Max.X - edge.Z, region.Max.X];
        ReadOnlySpan<float> v = [region.Min.Y, region.Min.Y + edge.W, region.Max.Y - edge.Y, region.Max.Y];
        for (var row = 0; row < 3; row++)
            for (var column = 0; column < 3; column++)
            {
                var size = new Vector2(x[column + 1] - x[column], y[row] - y[row + 1]);
                if (size.X > 0 && size.Y > 0)
                    Part(texture, world, new(new(x[column], y[row + 1]), size), new Vector2(u[column], v[row]) * scale, new Vector2(u[column + 1], v[row + 1]) * scale, color, blend);
            }
    }

    /// `from`: Texture point of the box's upper left corner.
    /// `to`: Texture point of its lower right corner.
    public void Part(Texture? texture, in Matrix4x4 world, Box box, Vector2 from, Vector2 to, Color color, Blend blend = Blend.Normal)
    {
        Vector2 min = box.Min, max = box.Max;
        Quad(texture,
            new(Vector2.Transform(min, world), new(from.X, to.Y), color),
            new(Vector2.Transform(new(min.X, max.Y), world), from, color),
            new(Vector2.Transform(max, world), new(to.X, from.Y), color),
            new(Vector2.Transform(new(max.X, min.Y), world), to, color), blend);
    }
}
