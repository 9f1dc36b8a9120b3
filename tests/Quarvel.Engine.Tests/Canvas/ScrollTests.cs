/*
 * Feeds touches, wheel turns, keys and tweens to a RecycledList and to ScrollViews and checks
 * where their content comes to rest. The constructor builds a window of 600 by 800 over 100 rows
 * of 100 units, with the test class itself as the source, so a test that changes _count must call
 * Reload before the list sees it. Rows carry their data index as name, which is what _pressed
 * collects and Middle returns. Sizes are given in canvas units, of which 100 make one unit of
 * WorldBox.
 */
using System.Numerics;

namespace Quarvel.Engine.Tests;

/// How lists answer fingers, the wheel, keys and code that moves them.
public class ScrollTests : Stage, IListSource
{
    private readonly List<string> _pressed = [];
    private readonly RecycledList _list;
    private int _count = 100;

    public ScrollTests()
    {
        var window = Box("List", 0, 0, 600, 800);
        window.Add<RectMask>();
        window.Add<Image>();
        _list = window.Add<RecycledList>();
        _list.Source = this;
        _list.Reload();
    }

    public int GetNumberOfCells(RecycledList list) => _count;
    public float GetCellViewSize(RecycledList list, int dataIndex) => 100;

    public ListCell? GetCellView(RecycledList list, int dataIndex, int cellIndex)
    {
        var cell = list.GetCell(MakeRow)!;
        // A recycled cell still bears the name of the row it showed before, so the name is set on
        // every request.
        cell.Owner.Name = $"{dataIndex}";
        return cell;
    }

    private SceneObject MakeRow()
    {
        var row = SceneObject.Rect("Row");
        row.Add<Image>();
        // The name is read when the click comes, not when the row is made, so a reused row reports
        // the index it shows now.
        row.Add<Button>().Clicked += () => _pressed.Add(row.Name);
        return row;
    }

    private static void Tap(float x, float y)
    {
        Touch(x, y);
        Touch(x, y, false);
    }

    /// The content as somebody sees it who looks at the row in the middle of the window.
    private string Middle() => _list.Cells.First(c => MathF.Abs(c.RectTransform.WorldBox().Center.Y) <= 0.5f).Owner.Name;

    [Fact]
    public void A_tap_on_a_gliding_list_stops_it_and_presses_nothing()
    {
        Drag(new(0, -200), new(0, 200), 6);
        Frames(5);
        var moving = _list.Offset;
        Frames();
        Assert.True(_list.Offset > moving + 20);

        // The finger lands and lifts on one spot, which would be a press on a resting list. Here
        // it only stops the glide, and the second tap below, on the list at rest, does press.
        Touch(0, 0);
        var stopped = _list.Offset;
        Touch(0, 0, false);
        Frames(20);
        Assert.Empty(_pressed);
        Assert.Equal(stopped, _list.Offset);

        Tap(0, 0);
        Assert.Single(_pressed);
    }

    [Fact]
    public void It_glides_as_fast_as_it_was_pushed_but_not_after_a_rest()
    {
        Drag(new(0, -200), new(0, 200), 10);
        var before = _list.Offset;
        Frames();
        // 40 units a frame of 0.02 seconds.
        Assert.InRange(_list.Offset - before, 34, 41);

        _list.Offset = 0;
        for (var y = -200; y <= 200; y += 40) Touch(0, y);
        // Five more touches at the same height let the speed of the push die away, so letting go
        // starts no glide.
        for (var i = 0; i < 5; i++) Touch(0, 200);
        Touch(0, 200, false);
        before = _list.Offset;
        Frames(20);
        Assert.Equal(before, _list.Offset);
    }

    [Fact]
    public void A_push_into_the_end_bends_it_and_it_comes_to_rest_there()
    {
        _list.Offset = 300;
        // Pulls down by 400 with only 300 left above, so the offset runs below 0 before the list
        // springs back.
        Drag(new(0, 200), new(0, -200), 5);
        var lowest = 0f;
        for (var i = 0; i < 80; i++)
        {
            Frames();
            lowest = Math.Min(lowest, _list.Offset);
        }
        Assert.InRange(lowest, -250, -40);
        Assert.Equal(0, _list.Offset, 0.01f);
    }

    [Fact]
    public void Content_that_something_else_moves_shows_its_new_rows()
    {
        // Moves the content itself and bypasses Offset and ScrollTo, so the list has to notice the
        // new place on its own.
        Tweens.Value(0f, 3050, 0.2f, y => _list.Content!.AnchoredPosition = new(0, y)).For(_list);
        Frames(15);
        // At 3050 the window begins halfway down row 30, and its middle lies at 3050 + 400 = 3450,
        // the centre of row 34.
        Assert.Equal(30, _list.Cells.First().DataIndex);
        Assert.Equal("34", Middle());
    }

    [Fact]
    public void A_finger_is_stronger_than_a_glide()
    {
        _list.ScrollTo(80, 1);
        Frames(20);
        Touch(0, 0);
        var caught = _list.Offset;
        // The glide had run for 0.4 of its 1 second. These 0.8 seconds would have finished it if
        // the finger had not ended it.
        Frames(40);
        Assert.Equal(caught, _list.Offset);

        // This step begins the drag but does not move the content. Only the next one, from 50 to
        // 100, does, hence caught + 50 at the end, while the ScrollTo in between is ignored.
        Touch(0, 50);
        _list.ScrollTo(0, 0.1f);
        Frames(10);
        Touch(0, 100);
        Assert.Equal(caught + 50, _list.Offset, 1f);
    }

    [Fact]
    public void A_reload_under_a_finger_keeps_the_content_and_the_press()
    {
        _list.Offset = 1000;
        Touch(0, 0);
        Touch(0, 20);
        Touch(0, 50);
        // The step to 20 began the drag and the one to 50 moved 30 units, so the offset is 1030
        // and row 14 lies in the middle. Ten units more leave the same row there.
        var (offset, middle) = (_list.Offset, Middle());
        _count = 300;
        _list.Reload(keepOffset: true);
        Touch(0, 60);
        Assert.Equal(offset + 10, _list.Offset, 1f);
        Assert.Equal(middle, Middle());
        Touch(0, 60, false);
        // Lets any glide run out, because a touch on a moving list would stop it and press
        // nothing.
        Frames(200);

        var rows = _list.Cells.Select(c => c.Owner).ToArray();
        Touch(0, 0);
        _list.Reload(keepOffset: true);
        // The press belongs to a row object, so the reload must keep the same objects in the same
        // order for the release to count as a click.
        Assert.Equal(rows, _list.Cells.Select(c => c.Owner));
        Touch(0, 0, false);
        Assert.Equal([Middle()], _pressed);
    }

    [Fact]
    public void The_wheel_and_the_page_keys_glide_and_stay_within_the_ends()
    {
        Pointer.Feed(new(0.5f), false);
        Pointer.FeedWheel(-3);
        Frames();
        Assert.InRange(_list.Offset, 20, 150);
        Frames(60);
        // A wheel step is worth 120 units, so three make 360. The check after one frame shows that
        // the list glides there and does not jump.
        Assert.Equal(360, _list.Offset, 1f);

        Keys.Feed(Key.PageDown, true);
        Frames();
        Keys.Feed(Key.PageDown, false);
        Frames(60);
        // A page is nine tenths of the window: 360 + 0.9 * 800 = 1080.
        Assert.Equal(1080, _list.Offset, 1f);

        Pointer.FeedWheel(50);
        Frames(60);
        Assert.Equal(0, _list.Offset);
    }

    [Fact]
    public void A_list_in_a_page_hands_over_at_its_end()
    {
        var window = Box("Page", 0, 0, 600, 800);
        window.Add<Image>();
        window.Add<RectMask>();
        var page = window.Add<ScrollView>();
        page.Content = Box("Content", 0, 0, 600, 2000, window).RectTransform;
        page.VerticalPosition = 1;
        var inner = Box("Inner", 0, 600, 500, 300, page.Content.Owner);
        inner.Add<Image>();
        var list = inner.Add<ScrollView>();
        list.Content = Box("Long", 0, 0, 500, 400, inner).RectTransform;
        list.VerticalPosition = 1;
        // Both helpers count from the top: content of 2000 in a window of 800 begins at -(2000 -
        // 800) / 2 = -600, the inner one of 400 in 300 at -50.
        float PageAt() => page.Content.AnchoredPosition.Y + 600;
        float ListAt() => list.Content.AnchoredPosition.Y + 50;

        // 12 units pass before it is a drag.
        Touch(0, 0);
        // The touch at 13 begins the drag, so 240 units count. The inner list takes the 100 it has
        // left and the page the other 140.
        for (var y = 13; y <= 253; y += 20) Touch(0, y);
        Assert.Equal((100, 140), ((int)MathF.Round(ListAt()), (int)MathF.Round(PageAt())));
        // On the way back the page returns its 140 first, and the remaining 60 of the 200 bring
        // the list from 100 to 40.
        for (var y = 233; y >= 53; y -= 20) Touch(0, y);
        Assert.Equal((40, 0), ((int)MathF.Round(ListAt()), (int)MathF.Round(PageAt())));
        for (var i = 0; i < 4; i++) Touch(0, 53);
        Touch(0, 53, false);
        Frames(60);

        // A wheel step is not split: the list uses 60 of the 120 to reach its end and the page
        // stays. Only the next step, which finds the list at its end, moves the page.
        Pointer.FeedWheel(-1);
        Frames(60);
        Assert.Equal((100, 0), ((int)MathF.Round(ListAt()), (int)MathF.Round(PageAt())));
        Pointer.FeedWheel(-1);
        Frames(60);
        Assert.Equal((100, 120), ((int)MathF.Round(ListAt()), (int)MathF.Round(PageAt())));
    }

    [Fact]
    public void It_glides_just_far_enough_to_show_a_part()
    {
        var window = Box("Page", 0, 0, 600, 800);
        var page = window.Add<ScrollView>();
        page.Content = Box("Content", 0, 0, 600, 4000, window).RectTransform;
        page.VerticalPosition = 1;
        var part = Box("Part", 0, 500, 300, 200, page.Content.Owner).RectTransform;
        page.GlideTo(part);
        Frames(30);
        // The part began at -1200 to -1000, below the window. It rises until its lower edge meets
        // the window's, at -400 units.
        Assert.Equal(-4, part.WorldBox().Min.Y, 0.01f);
        page.GlideTo(part, 0, at: 0.5f);
        Assert.Equal(0, part.WorldBox().Center.Y, 0.01f);
        // The part is in full view already, so this glide must leave it where it is.
        page.GlideTo(part);
        Frames(30);
        Assert.Equal(0, part.WorldBox().Center.Y, 0.01f);
    }

    [Fact]
    public void A_plan_puts_tiles_side_by_side_below_single_rows()
    {
        var things = 10;
        _list.Source = new ListPlan().Space(50).Row(200, () => SceneObject.Rect("Header"))
            .Tiles(4, 260, () => things, () => SceneObject.Rect("Tile").Add<Label>(), (tile, i) => tile.Text = $"{i}");
        _list.Reload();

        var tiles = _list.Owner.GetAllInChildren<Label>();
        Assert.Equal(Enumerable.Range(0, 10).Select(i => $"{i}"), tiles.Select(t => t.Text));
        // Tile 9 is the second in the third row. Columns are 600 / 4 = 150 wide, so its centre is
        // at -300 + 225 = -75. The row's top, at -370, is still inside the window, so it gets
        // built.
        var last = tiles[^1].RectTransform.WorldBox().Center * 100;
        Assert.Equal(new(-75, 400 - 50 - 200 - 2.5f * 260), new Vector2(MathF.Round(last.X), MathF.Round(last.Y)));

        // The plan asks for the count through a function, so changing the variable and reloading
        // is enough.
        things = 3;
        _list.Reload();
        Assert.Equal(3, _list.Owner.GetAllInChildren<Label>().Count);
    }

    [Fact]
    public void Where_a_soft_list_goes_on_its_rows_fade_out()
    {
        _list.SoftEdge = 40;
        _list.Offset = 10;
        Frames();
        // Only 10 units are hidden above, so the upper edge fades over 10, while the lower one has
        // more than enough for the full 40.
        Assert.Equal(new(0, 40, 0, 10), _list.Get<RectMask>()!.Softness);

        var drawn = new List<(float Height, float Alpha)>();
        // A box from 0 to 10 with a soft upper edge of 4: the quad is cut at 6, where fading
        // begins, and is clear at 10.
        var edge = new SoftEdge(new(Vector2.Zero, new(10)), new(0, 0, 0, 4));
        edge.Draw(new Noting(drawn), null, new(new(2, 2), default, Color.White), new(new(2, 12), default, Color.White), new(new(8, 12), default, Color.White), new(new(8, 2), default, Color.White), Blend.Normal);
        Assert.Equal([(2, 1), (6, 1), (10, 0)], drawn.Distinct().Where(d => d.Height <= 10));
    }

    private sealed class Noting(List<(float, float)> drawn) : Painter
    {
        public override void Quad(Texture? texture, in Corner a, in Corner b, in Corner c, in Corner d, Blend blend = Blend.Normal)
        {
            // Two corners, lower and upper left, are enough to read the heights and alphas.
            // Neighbouring pieces share a height, which Distinct removes above.
            foreach (var corner in (Corner[])[a, b]) drawn.Add((corner.At.Y, corner.Color.A));
        }

        public override void Clip(Box world) { }
        public override void Unclip() { }
    }
}
