using System.Numerics;

namespace Quarvel.Engine;

/// Lets quads fade out towards the edges of a box: cut where the fading begins, each piece has it in its corners.
/// `widths`: From the left, lower, right and upper edge.
public readonly record struct SoftEdge(Box Box, Vector4 Widths)
{
    /// Four lines where the fading begins, then the four edges.
    private const int Lines = 8;

    public void Draw(Painter painter, Texture? texture, in Corner a, in Corner b, in Corner c, in Corner d, Blend blend) => Cut(painter, texture, a, b, c, d, blend, 0);

    private void Cut(Painter painter, Texture? texture, in Corner a, in Corner b, in Corner c, in Corner d, Blend blend, int line)
    {
        while (line < Lines && Widths[line % 4] <= 0) line++;
        if (line == Lines)
        {
            painter.Quad(texture, Fade(a), Fade(b), Fade(c), Fade(d), blend);
            return;
        }
        var (ia, ib, ic, id) = (Inside(a.At, line), Inside(b.At, line), Inside(c.At, line), Inside(d.At, line));
        if (line >= 4 && ia <= 0 && ib <= 0 && ic <= 0 && id <= 0) return;
        // A negative product means two corners on opposite sides; one exactly on the line gives 0
        // and no cut. With ia = -1 and ib = 3 the share is -1 / -4, a quarter of the way from a to
        // b.
        if (ia * ib < 0 && id * ic < 0)
        {
            var (left, right) = (Between(a, b, ia / (ia - ib)), Between(d, c, id / (id - ic)));
            Cut(painter, texture, a, left, right, d, blend, line + 1);
            Cut(painter, texture, left, b, c, right, blend, line + 1);
        }
        else if (ia * id < 0 && ib * ic < 0)
        {
            var (low, high) = (Between(a, d, ia / (ia - id)), Between(b, c, ib / (ib - ic)));
            Cut(painter, texture, a, b, high, low, blend, line + 1);
            Cut(painter, texture, low, high, c, d, blend, line + 1);
        }
        else Cut(painter, texture, a, b, c, d, blend, line + 1);
    }

    private Corner Fade(in Corner corner)
    {
        var share = 1f;
        // Shares multiply where two fades meet: half of each leaves 0.25.
        for (var edge = 0; edge < 4; edge++)
            if (Widths[edge] > 0) share *= Math.Clamp(Inside(corner.At, edge + 4) / Widths[edge], 0, 1);
        return share >= 1 ? corner : corner with { Color = corner.Color.Faded(share) };
    }

    private float Inside(Vector2 at, int line) => (line % 4) switch
    {
        0 => at.X - Box.Min.X, 1 => at.Y - Box.Min.Y, 2 => Box.Max.X - at.X, _ => Box.Max.Y - at.Y,
    } - (line < 4 ? Widths[line] : 0);

    private static Corner Between(in Corner a, in Corner b, float share) => new(Vector2.Lerp(a.At, b.At, share), Vector2.Lerp(a.Texel, b.Texel, share), Color.Lerp(a.Color, b.Color, share));
}
