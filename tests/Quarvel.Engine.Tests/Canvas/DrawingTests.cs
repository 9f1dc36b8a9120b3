/*
 * Checks what the canvas hands to the renderer, using a Notebook that counts quads and clips and
 * keeps the last quad. Quads runs the frames first, so that layout and order are up to date, then
 * draws and makes sure that no clip is left open. Positions are set in canvas units, a hundred of
 * which make one world unit.
 */
using System.Numerics;

namespace Quarvel.Engine.Tests;

public class DrawingTests : Stage
{
    private readonly Notebook _notes = new();

    private Image Picture(float x, float y, SceneObject? parent = null) => Box("Picture", x, y, 100, 100, parent).Add<Image>();

    private int Quads()
    {
        Frames();
        DrawOrder.Draw(_notes);
        Assert.Equal(0, _notes.OpenClips);
        return _notes.Quads;
    }

    [Fact]
    public void Only_what_can_be_seen_is_drawn()
    {
        var window = Box("Window", 0, 0, 200, 200);
        window.Add<RectMask>();
        var inner = Box("Inner", 50, 0, 200, 200, window);
        inner.Add<RectMask>();
        foreach (var x in new[] { 0, 60, 190, -170 }) Picture(x, 0, inner);
        Picture(300, 0);
        // The masks share the stretch from -50 to 100, which two of the four pictures reach; the
        // one outside the masks is the third.
        Assert.Equal(3, Quads());
        Assert.Equal(2, _notes.Clips);

        inner.Add<CanvasGroup>().Alpha = 0;
        Assert.Equal(1, Quads());
    }

    [Fact]
    public void What_enters_leaves_or_moves_in_the_order_shows_at_once()
    {
        var (left, right) = (Picture(-100, 0), Picture(100, 0));
        // The right picture is last, and its left edge is at 100 - 50 = 50, hence 0.5.
        Assert.Equal((2, 0.5f), (Quads(), _notes.Last.Min.X));
        left.Owner.MoveToFront();
        Assert.Equal((2, -1.5f), (Quads(), _notes.Last.Min.X));
        right.Enabled = false;
        Assert.Equal(1, Quads());
        left.Owner.SetActive(false);
        Assert.Equal(0, Quads());
    }

    [Theory]
    [InlineData(Fill.FromLeft, -0.5f, -0.5f, 0.25f, 1)]
    [InlineData(Fill.FromRight, 0.25f, -0.5f, 0.25f, 1)]
    [InlineData(Fill.FromTop, -0.5f, 0.25f, 1, 0.25f)]
    public void A_filled_picture_shows_its_part(Fill fill, float x, float y, float width, float height)
    {
        var picture = Picture(0, 0);
        (picture.Sprite, picture.Fill, picture.FillAmount) = (new(new Texture(8, 8, new byte[256])), fill, 0.25f);
        Assert.Equal(1, Quads());
        // A quarter from the right begins at 0.5 - 0.25 = 0.25.
        Assert.Equal(new Vector4(x, y, width, height), new Vector4(_notes.Last.Min, _notes.Last.Width, _notes.Last.Height), (a, b) => Vector4.Distance(a, b) < 1e-4f);
    }
}
