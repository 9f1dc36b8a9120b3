using System.Runtime.InteropServices;

namespace Quarvel.Engine;

/// Small windows show pictures at less than half their size; without a smaller copy their outlines would flicker.
public static class Half
{
    public static byte[] Of(byte[] pixels, int width, int height)
    {
        var from = MemoryMarshal.Cast<byte, uint>(pixels);
        var (wide, high) = (width / 2, height / 2);
        var half = new byte[wide * high * 4];
        var to = MemoryMarshal.Cast<byte, uint>(half.AsSpan());
        for (var y = 0; y < high; y++)
        {
            var upper = from.Slice(y * 2 * width, width);
            var lower = from.Slice((y * 2 + 1) * width, width);
            var line = to.Slice(y * wide, wide);
            for (var x = 0; x < line.Length; x++)
            {
                var (a, b, c, d) = (upper[2 * x], upper[2 * x + 1], lower[2 * x], lower[2 * x + 1]);
                if ((a | b | c | d) == 0) continue;
                // Two channels at a time, each with room for the sum of four.
                var even = (a & 0xFF00FF) + (b & 0xFF00FF) + (c & 0xFF00FF) + (d & 0xFF00FF) + 0x20002;
                var odd = (a >> 8 & 0xFF00FF) + (b >> 8 & 0xFF00FF) + (c >> 8 & 0xFF00FF) + (d >> 8 & 0xFF00FF) + 0x20002;
                line[x] = even >> 2 & 0xFF00FF | (odd >> 2 & 0xFF00FF) << 8;
            }
        }
        return half;
    }
}
