namespace Quarvel.Engine;

/// <summary>Thickens letters evenly and smoothly, by each pixel's distance from the letter.</summary>
internal static class Outline
{
    private const float Far = 1e10f;

    /// <summary>The result is larger by the radius and one more pixel on all sides.</summary>
    public static byte[] Grow(byte[] letter, int width, int height, int radius)
    {
        var edge = radius + 1;
        var (wide, high) = (width + 2 * edge, height + 2 * edge);
        var distances = new float[wide * high];
        Array.Fill(distances, Far);
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
            {
                // A half covered pixel has the letter's edge in its middle.
                var covered = letter[y * width + x] / 255f;
                if (covered > 0) distances[(y + edge) * wide + x + edge] = covered >= 1 ? 0 : MathF.Pow(Math.Max(0, 0.5f - covered), 2);
            }
        var line = new Parabolas(Math.Max(wide, high));
        for (var x = 0; x < wide; x++) line.Spread(distances, x, wide, high);
        for (var y = 0; y < high; y++) line.Spread(distances, y * wide, 1, wide);

        var grown = new byte[wide * high];
        for (var i = 0; i < grown.Length; i++) grown[i] = (byte)(Math.Clamp(radius + 0.5f - MathF.Sqrt(distances[i]), 0, 1) * 255);
        return grown;
    }

    /// <summary>Squared distances along a line are the lowest of the parabolas that stand on its points.</summary>
    private sealed class Parabolas(int longest)
    {
        private readonly float[] _heights = new float[longest], _from = new float[longest + 1];
        private readonly int[] _feet = new int[longest];

        public void Spread(float[] grid, int start, int step, int count)
        {
            for (var i = 0; i < count; i++) _heights[i] = grid[start + i * step];
            var last = 0;
            (_feet[0], _from[0], _from[1]) = (0, -Far, Far);
            for (var i = 1; i < count; i++)
            {
                float meets;
                while ((meets = Meeting(_feet[last], i)) <= _from[last]) last--;
                last++;
                (_feet[last], _from[last], _from[last + 1]) = (i, meets, Far);
            }
            for (int i = 0, at = 0; i < count; i++)
            {
                while (_from[at + 1] < i) at++;
                var off = i - _feet[at];
                grid[start + i * step] = off * off + _heights[_feet[at]];
            }
        }

        private float Meeting(int a, int b) => (_heights[b] - _heights[a] + (float)b * b - (float)a * a) / (2 * (b - a));
    }
}
