namespace Quarvel.Engine;

/// Thickens letters evenly and smoothly, by each pixel's distance from the letter.
internal static class Outline
{
    private const float Far = 1e10f;

    /// `edge`: Pixels by which the result is larger on all sides: room for the radius and a soft rim.
    public static byte[] Grow(byte[] letter, int width, int height, float radius, int edge)
    {
        var (wide, high) = (width + 2 * edge, height + 2 * edge);
        var (distances, nearest) = (new float[wide * high], new byte[wide * high]);
        Array.Fill(distances, Far);
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
            {
                var at = (y + edge) * wide + x + edge;
                nearest[at] = letter[y * width + x];
                if (nearest[at] > 0) distances[at] = 0;
            }
        var line = new Parabolas(Math.Max(wide, high));
        for (var x = 0; x < wide; x++) line.Spread(distances, nearest, x, wide, high);
        for (var y = 0; y < high; y++) line.Spread(distances, nearest, y * wide, 1, wide);

        // The letter's edge runs through the nearest pixel, the deeper the less of it is covered.
        var grown = new byte[wide * high];
        for (var i = 0; i < grown.Length; i++) grown[i] = (byte)(Math.Clamp(radius + nearest[i] / 255f - MathF.Sqrt(distances[i]), 0, 1) * 255);
        return grown;
    }

    /// Squared distances along a line are the lowest of the parabolas that stand on its points.
    private sealed class Parabolas(int longest)
    {
        private readonly float[] _heights = new float[longest], _from = new float[longest + 1];
        private readonly byte[] _nearest = new byte[longest];
        private readonly int[] _feet = new int[longest];

        public void Spread(float[] distances, byte[] nearest, int start, int step, int count)
        {
            for (var i = 0; i < count; i++) (_heights[i], _nearest[i]) = (distances[start + i * step], nearest[start + i * step]);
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
                var foot = _feet[at];
                distances[start + i * step] = (i - foot) * (i - foot) + _heights[foot];
                nearest[start + i * step] = _nearest[foot];
            }
        }

        private float Meeting(int a, int b) => (_heights[b] - _heights[a] + (float)b * b - (float)a * a) / (2 * (b - a));
    }
}
