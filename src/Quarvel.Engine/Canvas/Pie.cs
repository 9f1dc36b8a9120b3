using System.Numerics;

namespace Quarvel.Engine;

/// The part of a picture that a clock's hand has passed, from the top on.
internal static class Pie
{
    /// `shown`: From 0 to 1; below 0 for the other way round.
    public static void Draw(Painter painter, Image image, in Matrix4x4 world, Box box, Color color, float shown)
    {
        var sprite = image.Shown;
        if (image.Grey < 1) Draw(painter, sprite, sprite?.Texture, world, box, color, shown);
        if (image.Grey > 0) Draw(painter, sprite, sprite?.Texture.Grey, world, box, color.Faded(image.Grey), shown);
    }

    public static void Draw(Painter painter, Sprite? sprite, Texture? texture, in Matrix4x4 world, Box box, Color color, float shown)
    {
        // A slice ends at each corner of the square or where the hand stands.
        ReadOnlySpan<float> corners = [0, 0.125f, 0.375f, 0.625f, 0.875f, 1];
        var (end, turn) = (MathF.Abs(shown), MathF.Sign(shown));
        var region = texture is null ? default : sprite!.Region;
        var texels = texture is null ? Vector2.One : new Vector2(texture.Width, texture.Height);
        var middle = At(new(0.5f), world);
        for (var i = 0; i < 5 && corners[i] < end; i++)
        {
            var last = At(Rim(Math.Min(corners[i + 1], end) * turn), world);
            painter.Quad(texture, middle, At(Rim(corners[i] * turn), world), last, last);
        }

        Corner At(Vector2 part, in Matrix4x4 to) =>
            new(Vector2.Transform(box.Min + part * box.Size, to), (region.Min + new Vector2(part.X, 1 - part.Y) * region.Size) / texels, color);
    }

    /// Where the hand meets the edge of the unit square.
    private static Vector2 Rim(float turns)
    {
        var (sin, cos) = MathF.SinCos(turns * MathF.Tau);
        return new Vector2(0.5f) + new Vector2(sin, cos) / (2 * Math.Max(MathF.Abs(sin), MathF.Abs(cos)));
    }
}
