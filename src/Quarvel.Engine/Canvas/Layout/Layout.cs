using System.Numerics;

namespace Quarvel.Engine;

/// Puts rectangles in their places whenever something about them changed.
public abstract class Layout : Component
{
    private static readonly PerRun<List<(Layout Layout, int Depth)>> Own = new(() => []);
    private static readonly PerRun<uint> Sorted = new(() => 0);
    private static bool _moved;

    private static List<(Layout Layout, int Depth)> Running => Own.Value;

    /// Does now what would otherwise happen before the next drawing.
    public static void Settle()
    {
        if (Sorted.Value != CanvasList.Changes) Sort();
        // What grows may push others: once more until all lie still.
        for (var round = 0; round < 4; round++)
        {
            _moved = false;
            for (var i = 0; i < Running.Count; i++) Arrange(Running[i].Layout);
            if (!_moved) return;
        }
    }

    /// Works out the places of the children, or the own size.
    public abstract void Arrange();

    protected override void OnEnabled() => Running.Add((this, 0));
    protected override void OnDisabled() => Running.RemoveAll(r => r.Layout == this);

    /// Hangs a rectangle to the upper left corner of its parent.
    /// `corner`: Of its upper left corner, Y counting up.
    protected static void Put(RectTransform rect, Vector2 corner, Vector2 size)
    {
        var hook = new Vector2(0, 1);
        var at = corner + size * (rect.Pivot - hook);
        if (rect.AnchorMin == hook && rect.AnchorMax == hook && IsNear(rect.SizeDelta, size) && IsNear(rect.AnchoredPosition, at)) return;
        (rect.AnchorMin, rect.AnchorMax, rect.SizeDelta, rect.AnchoredPosition) = (hook, hook, size, at);
        _moved = true;
    }

    protected static void Resize(RectTransform rect, Vector2 size)
    {
        if (IsNear(rect.Size, size)) return;
        rect.Size = size;
        _moved = true;
    }

    private static void Arrange(Layout layout)
    {
        try { layout.Arrange(); }
        catch (Exception failure)
        {
            Log.Error($"{layout.GetType().Name} on {layout.Owner.Path} is switched off", failure);
            layout.Enabled = false;
        }
    }

    private static bool IsNear(Vector2 a, Vector2 b) => Vector2.DistanceSquared(a, b) < 1e-4f;

    /// Inner ones first, because outer ones ask them for their size.
    private static void Sort()
    {
        Sorted.Value = CanvasList.Changes;
        for (var i = 0; i < Running.Count; i++)
        {
            var depth = 0;
            for (var at = Running[i].Layout.Owner; at is not null; at = at.Parent) depth++;
            Running[i] = (Running[i].Layout, depth);
        }
        Running.Sort((a, b) => b.Depth - a.Depth);
    }
}
