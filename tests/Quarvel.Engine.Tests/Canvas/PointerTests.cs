/*
 * Checks how touches, the mouse, the wheel and keys become events: who hears a press, when a click
 * or a drag counts, and which taps are held back. Ear and Tile write what reaches them into the
 * shared list Heard, so the tests can compare whole sequences. Touch, Click and Drag of the Stage
 * feed the Pointer and run frames. Many tests hang on the number of frames that pass, because a
 * tap on something new under the finger is ignored for a while.
 */
namespace Quarvel.Engine.Tests;

public class PointerTests : Stage
{
    private static readonly List<string> Heard = [];

    /// <summary>
    /// The list is static because the components write to it as well. A new instance is made for
    /// each test, so this empties it in time.
    /// </summary>
    public PointerTests() => Heard.Clear();

    private class Ear : Component, IPointerPress, IPointerClick, IPointerHover
    {
        public void OnPointerDown(Touch touch) => Heard.Add($"{Owner.Name} down");
        public void OnPointerUp(Touch touch) => Heard.Add($"{Owner.Name} up");
        public void OnPointerClick(Touch touch) => Heard.Add($"{Owner.Name} click");
        public void OnPointerEnter(Touch touch) => Heard.Add($"{Owner.Name} enter");
        public void OnPointerExit(Touch touch) => Heard.Add($"{Owner.Name} exit");
    }

    private class Tile : Component, IDrag, IDrop
    {
        public void OnDragBegin(Touch touch) => Heard.Add($"{Owner.Name} begin");
        /// <summary>
        /// The tile follows the finger, so it lies right on top of the target when it is dropped.
        /// </summary>
        public void OnDrag(Touch touch) => Transform.Position = new(touch.World, 0);
        public void OnDragEnd(Touch touch) => Heard.Add($"{Owner.Name} end");
        public void OnDrop(Touch touch) => Heard.Add($"{touch.Dragged!.Name} dropped on {Owner.Name}");
    }

    [Fact]
    public void The_player_rests_when_he_neither_touches_points_turns_nor_writes()
    {
        foreach (var stir in new Action[] { () => Pointer.Feed(new(0.2f), true), () => Pointer.Feed(new(0.3f), false), () => Pointer.FeedWheel(1), () => Keys.FeedText('a') })
        {
            stir();
            Frames();
            Assert.Equal(0, Pointer.Rest);
            Pointer.Feed(Pointer.Position, false);
            Frames(2);
            // Taken after the release has been dealt with, since letting go is a stir of its own.
            var before = Pointer.Rest;
            Frames(50);
            // Fifty frames make one second, at 0.02 each. The waits in the other tests can be
            // reckoned with that.
            Assert.Equal(before + 1, Pointer.Rest, 3);
        }
    }

    [Fact]
    public void A_press_is_heard_by_the_topmost_thing_only()
    {
        foreach (var name in new[] { "Low", "High" }) Box(name, 0, 0, 100, 100).Add<Image>().Owner.Add<Ear>();
        // It lies above both, but lets touches through, so High is still the topmost that hears.
        Box("Glass", 0, 0, 400, 400).Add<Image>().BlocksTouches = false;

        Touch(10, 10);
        Touch(10, 10, false);

        Assert.Equal(["High enter", "High down", "High up", "High click", "High exit"], Heard);
    }

    [Fact]
    public void The_mouse_enters_only_while_pressed_and_a_click_ends_where_it_began()
    {
        Box("A", -100, 0, 100, 100).Add<Image>().Owner.Add<Ear>();
        Box("B", 100, 0, 100, 100).Add<Image>().Owner.Add<Ear>();

        Touch(-100, 0, false);
        Assert.Empty(Heard);

        Touch(-100, 0);
        Touch(100, 0);
        Touch(100, 0, false);
        // The release is told to A, where the press began, though the finger is over B by then.
        // Neither gets a click.
        Assert.Equal(["A enter", "A down", "A exit", "B enter", "A up", "B exit"], Heard);
    }

    [Fact]
    public void A_drop_comes_before_the_end_of_its_drag_and_goes_through_the_dragged_tile()
    {
        Box("Place", 200, 0, 150, 150).Add<Image>().Owner.Add<Tile>();
        var tile = Box("Tile", -200, 0, 100, 100);
        tile.Add<Image>().Owner.Add<Tile>();
        // An Ear on the same object shows how press and drag fit together: the press is ended with
        // an up before the drag begins, and no click follows.
        tile.Add<Ear>();

        Drag(new(-200, 0), new(200, 0));

        Assert.Equal(["Tile enter", "Tile down", "Tile up", "Tile begin", "Tile exit", "Tile dropped on Place", "Tile end"], Heard);
        Assert.Equal(2, tile.Transform.Position.X, 3);
    }

    [Fact]
    public void After_a_long_press_no_click_follows_but_a_tile_may_be_lifted()
    {
        var tile = Box("Tile", 0, 0, 100, 100);
        tile.Add<Image>().Owner.Add<Tile>();
        var button = tile.Add<Button>();
        button.Clicked += () => Heard.Add("click");
        button.Held += touch => Heard.Add("held");

        Click(tile);
        Touch(0, 0);
        // Thirty frames, or 0.6 seconds, are long enough for Held. The release after it gives no
        // second click.
        Frames(30);
        Touch(0, 0, false);
        Assert.Equal(["click", "held"], Heard);

        Heard.Clear();
        // Added behind the first listener, so "held" is noted before Lift starts the drag.
        button.Held += touch => touch.Lift(tile);
        Touch(0, 0);
        Frames(30);
        Assert.Equal(["held", "Tile begin"], Heard);
        // A lifted tile follows at once, even for 5 units.
        Touch(5, 0);
        Touch(5, 0, false);
        Assert.Equal(["held", "Tile begin", "Tile end"], Heard);
        Assert.Equal(0.05f, tile.Transform.Position.X, 3);
    }

    /// A popup closes and uncovers the sign below it, one comes by itself, and a list is scrolled.
    [Fact]
    public void A_tap_presses_nothing_that_has_only_just_come_under_the_finger()
    {
        var (below, far) = (Sign("Below", 0, 0), Sign("Far", 0, 200));
        var popup = Sign("Popup", 0, 0);
        popup.Get<Button>()!.Clicked += () => popup.SetActive(false);

        Click(popup);
        // The popup has just closed and uncovered this sign, so the tap is swallowed. Far, where
        // nothing has changed, answers straight away.
        Click(below);
        Click(far);
        Assert.Equal(["Popup", "Far"], Heard);
        Click(below);
        Assert.Equal(["Popup", "Far", "Below"], Heard);

        popup.SetActive(true);
        // The popup comes back without being asked for. Taps after 5 frames and after 10 more are
        // ignored, and the one after another 15 counts.
        Frames(5);
        Click(popup);
        Frames(10);
        Click(popup);
        Assert.Equal(3, Heard.Count);
        Frames(15);
        Click(popup);
        Assert.Equal(4, Heard.Count);

        // After a turn of the wheel the tap on Far counts, although the signs have changed places
        // only a moment before.
        Pointer.FeedWheel(1);
        Frames(25);
        below.RectTransform.AnchoredPosition = new(0, -200);
        far.RectTransform.AnchoredPosition = default;
        Frames();
        Click(far);
        Assert.Equal("Far", Heard[^1]);

        SceneObject Sign(string name, float x, float y)
        {
            var sign = Box(name, x, y, 100, 100);
            sign.Add<Image>().Owner.Add<Button>().Clicked += () => Heard.Add(name);
            return sign;
        }
    }

    [Fact]
    public void Nobody_pays_where_he_has_not_seen_a_price()
    {
        var sign = Box("Ask", 0, 0, 100, 100);
        var button = sign.Add<Image>().Owner.Add<Button>();
        (button.IsDear, var bought) = (true, 0);
        button.Clicked += () => bought++;
        // A dear button wants to be in sight for longer than others, and 60 frames are enough.
        Frames(60);
        Click(sign);
        Assert.Equal(1, bought);

        // The list moves up while the finger is on its way from elsewhere.
        sign.SetActive(false);
        sign.SetActive(true);
        // Half a second does for a plain button, as other tests here show, but not for a dear one.
        Frames(25);
        Click(sign);
        Assert.Equal(1, bought);
        // Having come too early he taps on.
        Frames(24);
        Click(sign);
        Assert.Equal(2, bought);

        // It was there all the time, below a popup that one taps away, and goes on tapping.
        var popup = Box("Popup", 0, 0, 300, 300);
        popup.Add<Image>().Owner.Add<Button>().Clicked += () => popup.SetActive(false);
        Frames(40);
        // One tap closes the popup and the rest fall on the dear button, 16 frames apart. Together
        // they last over two seconds and still buy nothing, because the tapping never pauses.
        for (var i = 0; i < 8; i++)
        {
            Click(sign);
            Frames(16);
        }
        Assert.Equal((false, 2), (popup.ActiveSelf, bought));
        // After 40 frames without a tap the next one is taken as meant.
        Frames(40);
        Click(sign);
        Assert.Equal(3, bought);
    }

    [Fact]
    public void Order_among_canvases_decides_before_the_order_of_the_tree()
    {
        var popup = Box("Popup", 0, 0, 300, 300);
        popup.Add<Image>().Owner.Add<Ear>();
        var canvas = popup.Add<Canvas>();
        Box("Cover", 0, 0, 300, 300).Add<Image>().Owner.Add<Ear>();

        // Without an order of its own the popup lies below Cover, which was added later.
        Click(popup);
        canvas.OverridesSorting = true;
        canvas.Order = 5;
        // Its new order brings the popup freshly under the finger, so a tap has to wait.
        Frames(25);
        Click(popup);

        Assert.Equal(["Cover click", "Popup click"], Heard.Where(h => h.EndsWith("click")));
    }

    [Fact]
    public void The_finger_is_over_the_interface_until_after_its_release()
    {
        Box("Bar", 0, 0, 100, 100).Add<Image>();

        Touch(0, 0);
        Assert.True(Pointer.IsOverUi);
        Touch(0, 0, false);
        // Still over the interface in the frame of the release, so whoever acts on WasReleased can
        // tell that the touch wasn't meant for the field. The next feed clears both.
        Assert.True(Pointer.IsOverUi && Pointer.WasReleased);
        Touch(0, 0, false);
        Assert.False(Pointer.IsOverUi || Pointer.WasReleased);
    }

    [Fact]
    public void What_a_mask_or_a_group_hides_from_touches_lets_them_through_to_the_field()
    {
        var spring = SceneObject.Create("Spring");
        spring.Transform.Position = new(1, 0, 0);
        // The spring stands in the world at 1, which is 100 on the canvas. The window ends at 50,
        // so the picture would cover the spring only outside the mask.
        spring.Add<Touchable>().Radius = 0.5f;
        spring.Add<Ear>();
        var window = Box("Window", 0, 0, 100, 100);
        window.Add<RectMask>();
        var wide = Box("Wide", 0, 0, 600, 600, window);
        wide.Add<Image>();

        Click(spring);
        Assert.Contains("Spring click", Heard);
        Assert.False(Pointer.IsOverUi);

        window.Get<RectMask>()!.Enabled = false;
        Heard.Clear();
        Click(spring);
        // Without the mask the wide picture reaches over the spring and keeps the touch.
        Assert.Empty(Heard);

        // Nobody presses what he can't see.
        foreach (var (blocks, alpha) in new[] { (false, 1f), (true, 0f) })
        {
            var group = wide.GetOrAdd<CanvasGroup>();
            (group.BlocksTouches, group.Alpha) = (blocks, alpha);
            Heard.Clear();
            Frames(25);
            Click(spring);
            Assert.Contains("Spring click", Heard);
        }
    }

    [Fact]
    public void Only_the_first_finger_counts_when_there_may_be_only_one()
    {
        Pointer.MultiTouch = false;
        Touch(0, 0);
        Touch(100, 100, id: 1);
        Assert.Single(Pointer.Touches);
        Touch(0, 0, false);
        Frames();
        // The second finger was refused when it came down, and doesn't take over when the first
        // one leaves.
        Assert.Empty(Pointer.Touches);

        Pointer.MultiTouch = true;
        Touch(0, 0);
        Touch(50, 50, id: 2);
        Assert.Equal([0, 2], Pointer.Touches.Select(t => t.Id));
    }

    [Fact]
    public void The_back_key_answers_its_release()
    {
        Keys.Feed(Key.Escape, true);
        Frames();
        // Back stays off while the key is down. It holds for the frame after the release and is
        // gone with the next.
        Assert.True(Keys.WasPressed(Key.Escape) && !Keys.Back);
        Keys.Feed(Key.Escape, false);
        Frames();
        Assert.True(Keys.Back);
        Frames();
        Assert.False(Keys.Back);
    }
}
