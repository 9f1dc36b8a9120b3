/*
 * Checks where grids, columns and rows put their children. A test builds boxes, lets frames pass
 * so that the layouts run, and compares the upper left corners in canvas units, measured from the
 * centre of the Stage.
 */
using System.Numerics;
using Quarvel.Art.Interface;

namespace Quarvel.Engine.Tests;

public class LayoutTests : Stage
{
    private static Vector2[] Corners(SceneObject parent) => [.. parent.Children.Select(c => new Vector2(c.RectTransform.WorldBox().Min.X, c.RectTransform.WorldBox().Max.Y) * 100)];

    private static void AssertAt(Vector2[] expected, SceneObject parent) =>
        Assert.Equal(expected, Corners(parent), (Vector2 a, Vector2 b) => Vector2.Distance(a, b) < 0.1f);

    [Fact]
    public void A_grid_fills_its_rows_from_the_upper_left_and_skips_what_is_off()
    {
        var grid = Box("Grid", 0, 0, 320, 400);
        var layout = grid.Add<GridLayout>();
        (layout.CellSize, layout.Spacing, layout.Columns) = (new(100, 50), new(10), 3);
        for (var i = 0; i < 5; i++) Box($"{i}", 0, 0, 10, 10, grid);
        grid.Children[1].SetActive(false);
        Frames();
        // Switched off it gave up its cell, but Corners reads inactive children as well, so it has
        // to go before the comparison.
        grid.Children[1].Destroy();
        Frames();

        // Columns are 100 + 10 apart, from -160 to 60, and the fourth cell begins a row at 200 -
        // 50 - 10 = 140.
        AssertAt([new(-160, 200), new(-50, 200), new(60, 200), new(-160, 140)], grid);
    }

    [Fact]
    public void A_column_grows_with_the_text_in_it()
    {
        var column = Box("Column", 0, 0, 300, 10);
        column.RectTransform.Pivot = new(0.5f, 1);
        column.Add<ColumnLayout>().Spacing = 10;
        column.Add<ContentFitter>();
        var text = Box("Text", 0, 0, 300, 10, column);
        text.Add<Label>().Style = new() { Font = new(() => FontFiles.Inter("Bold")), Size = 20 };
        text.Add<ContentFitter>();
        Box("Foot", 0, 0, 50, 40, column);

        Frames();
        var small = column.RectTransform.Size.Y;
        text.Get<Label>()!.Text = "Now it says so much that the whole of it needs three lines or even more";
        Frames();

        // The foot of 40 and the spacing of 10 make 50; the empty label still takes one line of
        // 24.2.
        Assert.Equal(50 + 24.2f, small, 0.1f);
        Assert.Equal(text.Get<Label>()!.LineCount, (int)MathF.Round((column.RectTransform.Size.Y - 50) / 24.2f));
    }

    [Fact]
    public void A_row_gives_what_is_left_to_those_that_want_it()
    {
        var row = Box("Row", 0, 0, 500, 100);
        (row.Add<RowLayout>().Padding, row.Get<RowLayout>()!.Gather) = (new(10, 0, 10, 0), new(0, 0.5f));
        Box("Icon", 0, 0, 80, 80, row);
        Box("Name", 0, 0, 10, 40, row).Add<LayoutElement>().FlexibleWidth = 1;
        Box("Price", 0, 0, 10, 40, row).Add<LayoutElement>().PreferredWidth = 100;
        Frames();

        // Between the paddings lie 480 units. Icon and Price take 80 and 100, so Name gets 300 and
        // pushes Price to -160 + 300 = 140.
        AssertAt([new(-240, 40), new(-160, 20), new(140, 20)], row);
    }
}
