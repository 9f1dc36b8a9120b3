using System.Numerics;

namespace Quarvel.Client.Kit;

public static partial class Ui
{
    /// How long the edge is at which the rows of a list fade out.
    private const float SoftEdge = 26;

    /// What lies so near below the edge of a list is painted already.
    private const float Ahead = 600;

    /// A list that fills its parent. It asks its plan for the rows when it is first seen, and after each Reload.
    public static RecycledList List(this SceneObject parent, string name, ListPlan plan)
    {
        var window = parent.With(SceneObject.Rect(name));
        window.RectTransform.Stretch();
        var list = window.Window<RecycledList>();
        (list.Source, list.Ahead) = (plan, Ahead);
        return list;
    }

    /// A window that fills its parent, on a column that is as high as its parts; add them to its content.
    public static ScrollView Scroll(this SceneObject parent, string name, float spacing = 8)
    {
        var scroll = parent.Scroll(name, 0, 0, 0, 0, spacing);
        scroll.RectTransform.Stretch();
        return scroll;
    }

    /// The same in a place of its own.
    public static ScrollView Scroll(this SceneObject parent, string name, float x, float y, float width, float height, float spacing = 8)
    {
        var window = parent.Part(name, x, y, width, height);
        var content = window.With(SceneObject.Rect("Content"));
        (content.RectTransform.AnchorMin, content.RectTransform.AnchorMax, content.RectTransform.Pivot) = (new(0, 1), Vector2.One, new(0.5f, 1));
        (content.RectTransform.SizeDelta, content.RectTransform.AnchoredPosition) = (default, default);
        content.Add<ColumnLayout>().Spacing = spacing;
        content.Add<ContentFitter>();
        var scroll = window.Window<ScrollView>();
        scroll.Content = content.RectTransform;
        return scroll;
    }

    /// Equal places in rows, as many as fit side by side; it is as high as they need.
    public static SceneObject Grid(this SceneObject parent, string name, float width, Vector2 cell, float spacing = 12)
    {
        var grid = parent.With(SceneObject.Rect(name));
        grid.RectTransform.Sized(width, cell.Y);
        var layout = grid.Add<GridLayout>();
        (layout.CellSize, layout.Spacing) = (cell, new(spacing));
        grid.Add<ContentFitter>();
        return grid;
    }

    /// Cuts what lies in it softly, and has a brass peg at its right edge that tells where one is.
    private static T Window<T>(this SceneObject window) where T : ScrollView, new()
    {
        window.TouchArea();
        window.Add<RectMask>();
        var view = window.Add<T>();
        view.SoftEdge = SoftEdge;
        var peg = window.With(SceneObject.Rect("ScrollBar"));
        peg.RectTransform.Sized(8, 0);
        peg.Face("Cap");
        peg.Add<ScrollBar>().View = view;
        return view;
    }
}
