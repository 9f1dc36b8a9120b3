using System.Numerics;

namespace Quarvel.Engine;

public enum Blend { Normal, Add }

/// <summary>A corner of a quad: where it is in the world, which texture point (0 to 1, from the upper left) and which colour it shows.</summary>
public readonly record struct Corner(Vector2 At, Vector2 Texel, Color Color);

/// <summary>What everything visible draws itself on. The window's painter batches for the graphics device; tests use one that takes notes.</summary>
public abstract class Painter
{
    /// <summary>Corners go round: lower left, upper left, upper right, lower right. No texture means plain colour.</summary>
    public abstract void Quad(Texture? texture, in Corner a, in Corner b, in Corner c, in Corner d, Blend blend = Blend.Normal);

    /// <summary>Nothing outside this world rectangle is drawn until <see cref="Unclip"/>; clips nest.</summary>
    public abstract void Clip(Box world);

    public abstract void Unclip();

    /// <summary>A whole sprite with its pivot at the origin of the matrix.</summary>
    /// <param name="unit">World units to one of the matrix's units: 1 on a canvas, 0.01 in the field.</param>
    public void Sprite(Sprite sprite, in Matrix4x4 world, Color color, float unit = 1, Blend blend = Blend.Normal)
    {
        var size = sprite.Size * unit;
        Box(sprite, world, new(-sprite.Pivot * size, size), color, blend);
    }

    /// <summary>A whole sprite stretched over a box in the matrix's coordinates.</summary>
    public void Box(Sprite sprite, in Matrix4x4 world, Box box, Color color, Blend blend = Blend.Normal)
    {
        var texture = sprite.Texture;
        var scale = new Vector2(1f / texture.Width, 1f / texture.Height);
        Part(texture, world, box, sprite.Region.Min * scale, sprite.Region.Max * scale, color, blend);
    }

    /// <param name="from">Texture point of the box's upper left corner.</param>
    /// <param name="to">Texture point of its lower right corner.</param>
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
