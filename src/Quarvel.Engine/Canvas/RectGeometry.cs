using System.Numerics;

namespace Quarvel.Engine;

/// Rectangles of the canvas as they lie in the world.
public static class RectGeometry
{
    /// The upright box around it.
    public static Box WorldBox(this RectTransform rect) => rect.Box.InWorld(rect.World);

    /// <inheritdoc cref="WorldBox"/>
    public static Box InWorld(this Box box, in Matrix4x4 world)
    {
        var middle = Vector2.Transform(box.Center, world);
        var half = Vector2.Abs(new Vector2(world.M11, world.M12)) * box.Width / 2 + Vector2.Abs(new Vector2(world.M21, world.M22)) * box.Height / 2;
        return new(middle - half, half * 2);
    }

    /// `rim`: Along the edges, not counted.
    public static bool Covers(this RectTransform rect, Vector2 world, float rim = 0) =>
        !rect.IsFlat() && rect.ToLocal(new(world, 0)) is var local && new Box(rect.Box.Min + new Vector2(rim), rect.Box.Size - new Vector2(2 * rim)).Contains(new Vector2(local.X, local.Y));

    /// Squeezed or turned until nothing of it can be seen.
    public static bool IsFlat(this Transform place) => place.World is var m && MathF.Abs(m.M11 * m.M22 - m.M12 * m.M21) < 1e-12f;

    public static bool Overlaps(this Box a, Box b) => a.Min.X < b.Max.X && b.Min.X < a.Max.X && a.Min.Y < b.Max.Y && b.Min.Y < a.Max.Y;

    /// A hair's breadth may be missing: sizes are rounded.
    internal static bool Contains(this Box outer, Box inner)
    {
        var hair = inner.Size * 0.001f;
        return outer.Min.X <= inner.Min.X + hair.X && outer.Min.Y <= inner.Min.Y + hair.Y && outer.Max.X >= inner.Max.X - hair.X && outer.Max.Y >= inner.Max.Y - hair.Y;
    }

    public static Box Within(this Box box, Box outer)
    {
        var min = Vector2.Max(box.Min, outer.Min);
        return new(min, Vector2.Max(Vector2.Zero, Vector2.Min(box.Max, outer.Max) - min));
    }
}
