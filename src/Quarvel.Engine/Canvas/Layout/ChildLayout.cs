using System.Numerics;

namespace Quarvel.Engine;

/// A layout of its object's active children.
public abstract class ChildLayout : Layout, IHasContent
{
    private protected readonly List<RectTransform> Items = [];

    /// Free room inside the edges: left, bottom, right, top.
    public Vector4 Padding { get; set; }

    /// Where the children gather when there is room: (0, 1) is the upper left corner.
    public Vector2 Gather { get; set; } = new(0.5f, 1);

    public abstract Vector2 ContentSize { get; }

    private protected Vector2 Edges => new(Padding.X + Padding.Z, Padding.Y + Padding.W);

    private protected void Collect()
    {
        Items.Clear();
        for (var i = 0; i < Owner.Children.Count; i++)
        {
            var child = Owner.Children[i];
            if (child.ActiveSelf && child.Transform is RectTransform rect) Items.Add(rect);
        }
    }

    private protected static Vector2 Wish(RectTransform item)
    {
        var (size, element) = (item.Size, item.Owner.Get<LayoutElement>());
        return element is null ? size : new(element.PreferredWidth ?? size.X, element.PreferredHeight ?? size.Y);
    }

    /// Upper left corner of a block of that size.
    private protected Vector2 Corner(Vector2 block)
    {
        var free = RectTransform.Size - Edges - block;
        return new(Padding.X + free.X * Gather.X, -Padding.W - free.Y * (1 - Gather.Y));
    }
}
