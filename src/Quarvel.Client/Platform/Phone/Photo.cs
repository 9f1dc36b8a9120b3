/*
 * Holds a picture and can draw it into a round frame.
 */
namespace Quarvel.Client.Platform;

/// `Pixels`: Premultiplied RGBA.
public sealed record Photo(int Width, int Height, byte[] Pixels)
{
    private const float Frame = 0.82f, Rim = 0.96f;

    private static readonly byte[] Gold = [226, 164, 52, 255], Ink = [62, 36, 22, 255];

    internal bool IsWhole => Width > 0 && Height > 0 && Pixels.Length == Width * Height * 4;

    /// In a round frame, out of which the game's own faces look.
    internal byte[] Framed()
    {
        var framed = new byte[Pixels.Length];
        for (var i = 0; i < framed.Length; i++)
        {
            // Pixel centres mapped to -1..1: at width 128, column 0 gives about -0.992.
            var (x, y) = ((i / 4 % Width + 0.5f) / Width * 2 - 1, (i / 4 / Width + 0.5f) / Height * 2 - 1);
            var fromMiddle = MathF.Sqrt(x * x + y * y);
            var colour = fromMiddle > Rim ? Ink[i % 4] : fromMiddle > Frame ? Gold[i % 4] : Pixels[i];
            // Fades the outermost pixel. At width 128, a distance of 0.99 gives 0.64; alpha
            // shrinks alike, as premultiplied colours need.
            framed[i] = (byte)(colour * Math.Clamp((1 - fromMiddle) * Width / 2, 0, 1));
        }
        return framed;
    }
}
