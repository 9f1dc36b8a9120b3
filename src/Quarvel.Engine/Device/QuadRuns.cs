using System.Numerics;
using Rectangle = Microsoft.Xna.Framework.Rectangle;

namespace Quarvel.Engine;

/// Puts quads into as few runs of one texture as their order allows: of a page of cards first all papers are drawn, then all faces, then all letters.
internal sealed class QuadRuns
{
    private record struct Run(Texture Texture, bool Shades, Rectangle Clip, Cover Shown, Cover Cover, int First, int Last, int Quads);

    /// Quads of a run that came one after the other.
    private record struct Patch(int First, int Quads, int Next, Cover Cover);

    /// How many runs a quad may sink through.
    private const int Deepest = 64;

    private Vertex[] _corners = new Vertex[4 * 1024], _sorted = [];
    private Patch[] _patches = new Patch[256];
    private Run[] _runs = new Run[64];

    /// The runs from the lowest to the topmost.
    private int[] _order = new int[64];

    private int _patchCount, _current;
    private Rectangle _clip;
    private Cover _shown;

    public int Count { get; private set; }
    public int Quads { get; private set; }

    /// Nothing of the quads that follow is drawn outside of it.
    public Rectangle Clip
    {
        get => _clip;
        set => (_clip, _shown) = (value, new(new(value.Left, value.Top), new(value.Right, value.Bottom)));
    }

    public (Texture Texture, bool Shades, Rectangle Clip, int Quads) this[int place] =>
        _runs[_order[place]] is var run ? (run.Texture, run.Shades, run.Clip, run.Quads) : default;

    public void Add(Texture texture, bool shades, in Vertex a, in Vertex b, in Vertex c, in Vertex d)
    {
        var whole = new Cover(Vector2.Min(Vector2.Min(a.At, b.At), Vector2.Min(c.At, d.At)), Vector2.Max(Vector2.Max(a.At, b.At), Vector2.Max(c.At, d.At)));
        var cover = whole.Within(_shown);
        if (cover.IsEmpty) return;

        var number = Sink(texture, shades, whole, cover);
        ref var run = ref _runs[number];
        if (number != _current || run.Quads == 0) BeginPatch(ref run);
        ref var patch = ref _patches[run.Last];
        (patch.Cover, run.Cover) = (patch.Cover.With(cover), run.Cover.With(cover));
        patch.Quads++;
        run.Quads++;
        _current = number;

        if (Quads * 4 == _corners.Length) Array.Resize(ref _corners, Quads * 8);
        var corners = _corners.AsSpan(Quads++ * 4, 4);
        (corners[0], corners[1], corners[2], corners[3]) = (a, b, c, d);
    }

    /// The corners of all quads, run after run.
    public Vertex[] Sort()
    {
        if (_sorted.Length < _corners.Length) _sorted = new Vertex[_corners.Length];
        var to = _sorted.AsSpan();
        foreach (var number in _order.AsSpan(0, Count))
            for (var at = _runs[number].First; at >= 0; at = _patches[at].Next)
            {
                var patch = _corners.AsSpan(_patches[at].First * 4, _patches[at].Quads * 4);
                patch.CopyTo(to);
                to = to[patch.Length..];
            }
        return _sorted;
    }

    public void Clear()
    {
        Array.Clear(_runs, 0, Count);
        (Quads, Count, _patchCount, _current) = (0, 0, 0, 0);
    }

    /// The lowest run of its kind above everything that the quad lies on, or a new one there.
    private int Sink(Texture texture, bool shades, Cover whole, Cover cover)
    {
        var (found, place) = (-1, Count);
        for (var floor = Math.Max(0, Count - Deepest); place > floor; place--)
        {
            ref var run = ref _runs[_order[place - 1]];
            if (run.Texture == texture && run.Shades == shades && whole.Within(run.Shown) == cover) found = _order[place - 1];
            if (run.Cover.Overlaps(cover) && LiesUnder(run, cover)) break;
        }
        return found >= 0 ? found : BeginRun(texture, shades, place);
    }

    private bool LiesUnder(in Run run, Cover cover)
    {
        for (var at = run.First; at >= 0; at = _patches[at].Next)
            if (_patches[at].Cover.Overlaps(cover)) return true;
        return false;
    }

    private int BeginRun(Texture texture, bool shades, int place)
    {
        if (Count == _runs.Length)
        {
            Array.Resize(ref _runs, Count * 2);
            Array.Resize(ref _order, Count * 2);
        }
        _order.AsSpan(place, Count - place).CopyTo(_order.AsSpan(place + 1));
        _order[place] = Count;
        _runs[Count] = new(texture, shades, _clip, _shown, Cover.Nothing, -1, -1, 0);
        return Count++;
    }

    private void BeginPatch(ref Run run)
    {
        if (_patchCount == _patches.Length) Array.Resize(ref _patches, _patchCount * 2);
        _patches[_patchCount] = new(Quads, 0, -1, Cover.Nothing);
        if (run.Last >= 0) _patches[run.Last].Next = _patchCount;
        else run.First = _patchCount;
        run.Last = _patchCount++;
    }
}
