/*
 * Lines children up along one axis, picked by `isUpright`, and reports the room they need. Both
 * paths call Collect before reading Items, then take length and thickness from Sum. Arrange also
 * deals out leftover room by flexible shares and moves a pen from child to child.
 */
using System.Numerics;

namespace Quarvel.Engine;

/// Children in a line, in their order.
public abstract class StackLayout(bool isUpright) : ChildLayout
{
    public float Spacing { get; set; }

    public override Vector2 ContentSize
    {
        get
        {
            Collect();
            var (along, across) = Sum();
            return (isUpright ? new(across, along) : new Vector2(along, across)) + Edges;
        }
    }

    public override void Arrange()
    {
        Collect();
        if (Items.Count == 0) return;
        var (along, across) = Sum();
        var room = RectTransform.Size - Edges;
        var free = (isUpright ? room.Y : room.X) - along;
        var shares = 0f;
        foreach (var item in Items) shares += Share(item);
        // Shares that take up the free room stretch the line, so Corner must get the longer
        // length. With 100 free and shares 1 and 3, children gain 25 and 75. Negative room shrinks
        // nobody.
        if (shares > 0 && free > 0) along += free;

        var pen = Corner(isUpright ? new(across, along) : new(along, across));
        foreach (var item in Items)
        {
            var size = Wish(item);
            var extra = shares > 0 && free > 0 ? free * Share(item) / shares : 0;
            size += isUpright ? new(0, extra) : new Vector2(extra, 0);
            // Smaller children stand where the whole line gathers.
            var inset = isUpright ? new((across - size.X) * Gather.X, 0) : new Vector2(0, -(across - size.Y) * (1 - Gather.Y));
            Put(item, pen + inset, size);
            // Y counts up, so a column's pen moves by negative steps.
            pen += isUpright ? new(0, -size.Y - Spacing) : new Vector2(size.X + Spacing, 0);
        }
    }

    private float Share(RectTransform item) => item.Owner.Get<LayoutElement>() is not { } element ? 0 : isUpright ? element.FlexibleHeight : element.FlexibleWidth;

    private (float Along, float Across) Sum()
    {
        // Gaps lie only between children: three with Spacing 10 start at 20, none at 0.
        var (along, across) = (Spacing * Math.Max(0, Items.Count - 1), 0f);
        foreach (var item in Items)
        {
            var size = Wish(item);
            along += isUpright ? size.Y : size.X;
            across = Math.Max(across, isUpright ? size.X : size.Y);
        }
        return (along, across);
    }
}

/// From left to right.
public sealed class RowLayout() : StackLayout(false);

/// From top to bottom.
public sealed class ColumnLayout() : StackLayout(true);
