/*
 * Checks how QuadRuns gathers quads into runs that share a texture and a clip. One test counts the
 * runs for a plain layout. The other throws random overlapping quads at it and compares, cell by
 * cell, the order in which they were added with the order in which the sorted corners would draw
 * them. The private Add builds all of the quads, and its corner order is what the second test
 * relies on when it reads them back.
 */
namespace Quarvel.Engine.Tests;

public class QuadRunsTests
{
    private static readonly Texture[] Textures = [.. Enumerable.Range(0, 40).Select(_ => new Texture(1, 1, new byte[4]))];

    /// <summary>
    /// Corners go bottom left, top left, top right, bottom right, so index 1 and index 3 span the
    /// rectangle. The name travels as the colour.
    /// </summary>
    private static void Add(QuadRuns runs, int texture, float x, float y, float width, float height, uint name = 0) =>
        runs.Add(Textures[texture], false, new(new(x, y + height), name, default), new(new(x, y), name, default), new(new(x + width, y), name, default), new(new(x + width, y + height), name, default));

    [Fact]
    public void Cards_beside_each_other_are_drawn_layer_by_layer()
    {
        var runs = new QuadRuns { Clip = new(0, 0, 540, 960) };
        for (var card = 0; card < 20; card++)
        {
            var (x, y) = (card % 4 * 130, card / 4 * 190);
            Add(runs, 0, x, y, 120, 180); // paper
            Add(runs, 2 + card, x + 10, y + 10, 100, 100); // a face of its own
            for (var letter = 0; letter < 8; letter++) Add(runs, 1, x + 10 * letter, y + 80, 12, 20);
        }
        // Neighbouring cards do not touch (steps of 130 by 190, sizes of 120 by 180), so all
        // papers join in one run and all letters in another, while the 20 faces have a texture
        // each.
        Assert.Equal(1 + 20 + 1, runs.Count);
        Assert.Equal(20 * 10, runs.Quads);
    }

    [Fact]
    public void Wherever_quads_cover_each_other_their_order_stays()
    {
        const int size = 24;
        var random = new Random(7);
        var runs = new QuadRuns();
        var wanted = Enumerable.Range(0, size * size).Select(_ => new List<uint>()).ToArray();
        for (uint name = 0; name < 600; name++)
        {
            // The clip ends at 22 at most (7 + 15), so Cover stays inside the 24 by 24 grid even
            // where a quad reaches beyond it.
            if (name % 20 == 0) runs.Clip = new(random.Next(8), random.Next(8), 4 + random.Next(size - 12), 4 + random.Next(size - 12));
            int x = random.Next(size), y = random.Next(size), width = 1 + random.Next(5), height = 1 + random.Next(5);
            Add(runs, random.Next(6), x, y, width, height, name);
            Cover(wanted, name, runs.Clip, x, y, x + width, y + height);
        }

        var drawn = Enumerable.Range(0, size * size).Select(_ => new List<uint>()).ToArray();
        // Four corners belong to each quad, and the span moves on by four across the borders of
        // runs.
        var corners = runs.Sort().AsSpan(0, runs.Quads * 4);
        for (var run = 0; run < runs.Count; run++)
            for (var quad = 0; quad < runs[run].Quads; quad++, corners = corners[4..])
                Cover(drawn, corners[0].Color, runs[run].Clip, (int)corners[1].At.X, (int)corners[1].At.Y, (int)corners[3].At.X, (int)corners[3].At.Y);

        Assert.Equal(wanted, drawn);

        static void Cover(List<uint>[] cells, uint name, Microsoft.Xna.Framework.Rectangle clip, int left, int top, int right, int bottom)
        {
            for (var y = Math.Max(top, clip.Top); y < Math.Min(bottom, clip.Bottom); y++)
                for (var x = Math.Max(left, clip.Left); x < Math.Min(right, clip.Right); x++) cells[y * size + x].Add(name);
        }
    }
}
