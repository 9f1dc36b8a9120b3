/*
 * Checks a list that shows 200 rows with a handful of objects. The test class is itself the
 * source: the list asks it for the count, the heights and the cells, and GetCellView fills a cell
 * that GetCell either reuses or has MakeRow build. The constructor calls Reload once, so a test
 * starts at the top with rows in place, and one that changes _heights has to call Reload again.
 */
namespace Quarvel.Engine.Tests;

public class ListTests : Stage, IListSource
{
    /// <summary>
    /// Every tenth row is 60 high and the others 100, so ten rows make 960.
    /// </summary>
    private readonly List<int> _heights = [.. Enumerable.Range(0, 200).Select(i => i % 10 == 0 ? 60 : 100)];
    private readonly RecycledList _list;
    private readonly Label _title;
    private int _made;

    public ListTests()
    {
        _title = Box("Title", 0, 500, 400, 50).Add<Label>();
        var window = Box("List", 0, 0, 600, 800);
        window.Add<RectMask>();
        window.Add<Image>();
        _list = window.Add<RecycledList>();
        _list.Source = this;
        _list.Reload();
    }

    public int GetNumberOfCells(RecycledList list) => _heights.Count;
    public float GetCellViewSize(RecycledList list, int dataIndex) => _heights[dataIndex];

    public ListCell? GetCellView(RecycledList list, int dataIndex, int cellIndex)
    {
        var cell = (Row)list.GetCell(MakeRow)!;
        cell.Label.Text = $"Row {dataIndex}";
        return cell;
    }

    private class Row : ListCell
    {
        public Label Label { get; set; } = null!;
        public int Refreshed { get; private set; }
        public override void RefreshCellView() => Refreshed++;
    }

    private SceneObject MakeRow()
    {
        // Counts the objects built, not the rows shown; the difference is what was reused.
        _made++;
        var row = SceneObject.Rect("Row");
        row.Add<Image>();
        var text = row.With(SceneObject.Rect("Text"));
        text.RectTransform.Stretch();
        var cell = row.Add<Row>();
        cell.Label = text.Add<Label>();
        // The label is read at the moment of the click. The object may show another row by then
        // than when it was made.
        row.Add<Button>().Clicked += () => _title.Text = cell.Label.Text;
        return row;
    }

    [Fact]
    public void A_scrolled_list_shows_other_rows_in_the_same_objects_and_its_buttons_work()
    {
        // Eight rows reach 60 + 7 * 100 = 760, so a ninth is needed to fill the 800 of the window.
        Assert.Equal(9, _list.Cells.Count());

        Drag(new(0, -300), new(0, 300));
        // The drag began on a row, but must not count as a click on it.
        Assert.Equal("", _title.Text);
        Assert.True(_list.Offset > 550);
        // Time for the list to come to rest, so that the row read below is still under the click.
        Frames(120);

        var shown = _list.Cells.Select(c => c.DataIndex).ToArray();
        Assert.Equal(Enumerable.Range(shown[0], shown.Length), shown);
        Assert.InRange(_made, 9, 12);

        var cell = _list.Cells.ElementAt(4);
        Click(cell.Owner);
        Assert.Equal($"Row {cell.DataIndex}", _title.Text);
    }

    [Fact]
    public void Rows_stand_below_each_other_by_their_heights()
    {
        _list.ScrollTo(100);
        var cells = _list.Cells.ToArray();
        Assert.Equal([100, 101], cells.Take(2).Select(c => c.DataIndex));
        Assert.Equal([60, 100], cells.Take(2).Select(c => c.RectTransform.Size.Y));
        // The window is 800 high around the centre, so its upper edge, where row 100 must begin,
        // is at 4 world units.
        Assert.Equal(4, cells[0].RectTransform.WorldBox().Max.Y, 3);
        Assert.Equal(cells[0].RectTransform.WorldBox().Min.Y, cells[1].RectTransform.WorldBox().Max.Y, 3);
    }

    [Fact]
    public void A_reload_begins_at_the_top_or_stays_and_takes_in_the_new_data()
    {
        _list.ScrollTo(50);
        var offset = _list.Offset;
        _list.Reload(keepOffset: true);
        Assert.Equal(offset, _list.Offset);

        _heights.RemoveRange(10, 190);
        _list.Reload(keepOffset: true);
        Assert.Equal(9, _list.Cells.Last().DataIndex);
        // Row 50 began at 4800, but the ten rows left are 960 high, so the offset is held at 960 -
        // 800.
        Assert.Equal(160, _list.Offset);

        _list.Reload();
        Assert.Equal(0, _list.Cells.First().DataIndex);
        _list.RefreshVisibleCells();
        // Exactly one: the scrolling and reloading before have not called RefreshCellView.
        Assert.All(_list.Cells, c => Assert.Equal(1, ((Row)c).Refreshed));

        _heights.Clear();
        _list.Reload();
        Assert.Empty(_list.Cells);
    }

    [Fact]
    public void It_glides_to_a_row()
    {
        _list.ScrollTo(30, 0.3f);
        Frames(7);
        // Row 30 begins at 3 * 960 = 2880. Seven frames are 0.14 of the 0.3 seconds, so the list
        // must be on its way.
        Assert.InRange(_list.Offset, 500, 2500);
        Frames(12);
        Assert.Equal(30, _list.Cells.First().DataIndex);
    }

    [Fact]
    public void A_row_that_scrolls_sideways_leaves_upright_drags_to_the_list()
    {
        var strip = Box("Strip", 0, 0, 600, 200).Add<Image>().Owner.Add<ScrollView>();
        strip.Owner.SetParent(_list.Owner);
        (strip.Horizontal, strip.Vertical) = (true, false);
        strip.Content = Box("Wide", 0, 0, 1800, 200, strip.Owner).RectTransform;
        strip.Position = default;

        Drag(new(100, 0), new(100, 90));
        Assert.True(_list.Offset > 60);
        // The finger went down on the strip, yet the upright drag moved the list and left the
        // strip alone.
        Assert.Equal(0, strip.Position.X);

        Frames(150);
        var offset = _list.Offset;
        Drag(new(100, 0), new(-200, 10));
        // The drag covers 300 of the 1200 units that don't fit into the strip, a quarter of its
        // way.
        Assert.True(strip.Position.X > 0.2f);
        Assert.Equal(offset, _list.Offset);
    }

    [Fact]
    public void Beyond_its_end_it_gives_way_and_springs_back()
    {
        Touch(0, 0);
        for (var y = 0; y >= -300; y -= 50) Touch(0, y);
        // The finger went 300 beyond the beginning, but the list follows only part of that.
        Assert.InRange(_list.Offset, -200, -50);
        Touch(0, -300, false);
        Frames(60);
        Assert.Equal(0, _list.Offset, 1f);
    }
}
