/*
 * Puts the active children into equal cells, row by row, and reports the room they need, both from
 * the same `Block`.
 */
using System.Numerics;

namespace Quarvel.Engine;

/// Children of one size in rows, from the upper left on.
public sealed class GridLayout : ChildLayout
{
    public Vector2 CellSize { get; set; } = new(100);
    public Vector2 Spacing { get; set; }

    /// 0 for as many as fit.
    public int Columns { get; set; }

    public override Vector2 ContentSize
    {
        get
        {
            Collect();
            return Block() + Edges;
        }
    }

    /// <summary>
    /// One spacing is added because n cells have n - 1 gaps: width 320, cells of 100 and spacing 10
    /// give 330 / 110 = 3. The 0.01 keeps rounding from losing a column.
    /// </summary>
    private int InRow => Columns > 0 ? Columns : Math.Max(1, (int)((RectTransform.Size.X - Edges.X + Spacing.X + 0.01f) / (CellSize.X + Spacing.X)));

    public override void Arrange()
    {
        Collect();
        var (corner, row, step) = (Corner(Block()), InRow, CellSize + Spacing);
        for (var i = 0; i < Items.Count; i++) Put(Items[i], corner + new Vector2(i % row * step.X, -(i / row) * step.Y), CellSize);
    }

    private Vector2 Block()
    {
        var row = InRow;
        var rows = (Items.Count + row - 1) / row;
        // Without children the subtraction would leave a negative size, hence the lower bound of
        // zero.
        return Vector2.Max(Vector2.Zero, new Vector2(Math.Min(row, Items.Count), rows) * (CellSize + Spacing) - Spacing);
    }
}
