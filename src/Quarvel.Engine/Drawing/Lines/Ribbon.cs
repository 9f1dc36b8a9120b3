using System.Numerics;

namespace Quarvel.Engine;

/// A point of a band: its middle, half its width there, its colour, and how far along the texture it is.
internal record struct RibbonPoint(Vector2 At, float Half, Color Color, float Along);

/// Draws a band through points, without gaps at the bends.
internal static class Ribbon
{
    /// A sharp bend may make the band this much wider, no more.
    private const float Widest = 2;

    public static void Draw(Painter painter, Texture? texture, ReadOnlySpan<RibbonPoint> points, Blend blend)
    {
        if (points.Length < 2) return;
        var side = Side(points, 0);
        for (var i = 1; i < points.Length; i++)
        {
            var next = Side(points, i);
            var (a, b) = (points[i - 1], points[i]);
            painter.Quad(texture,
                new(a.At - side * a.Half, new(a.Along, 1), a.Color), new(a.At + side * a.Half, new(a.Along, 0), a.Color),
                new(b.At + next * b.Half, new(b.Along, 0), b.Color), new(b.At - next * b.Half, new(b.Along, 1), b.Color), blend);
            side = next;
        }
    }

    /// Across the band, halfway between the pieces that meet there.
    private static Vector2 Side(ReadOnlySpan<RibbonPoint> points, int i)
    {
        var before = Across(points, Math.Max(1, i));
        var after = Across(points, Math.Min(points.Length - 1, i + 1));
        var middle = before + after;
        var length = middle.Length();
        if (length < 0.01f) return after;
        middle /= length;
        return middle * Math.Min(Widest, 1 / Math.Max(0.01f, Vector2.Dot(middle, after)));
    }

    private static Vector2 Across(ReadOnlySpan<RibbonPoint> points, int i)
    {
        var step = points[i].At - points[i - 1].At;
        var length = step.Length();
        return length < 0.00001f ? Vector2.UnitY : new Vector2(-step.Y, step.X) / length;
    }
}
