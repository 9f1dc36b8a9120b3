/*
 * Checks the order in which sprites, sparks and pictures are drawn, and that an opaque page
 * covering the view saves drawing what lies behind it. Every drawable gets a texture of its own,
 * so the Notebook's list tells them apart and shows their order.
 */
using System.Numerics;

namespace Quarvel.Engine.Tests;

public sealed class LayersTests : Stage
{
    private readonly Notebook _notes = new();

    private static Texture Plain() => new(1, 1, [255, 255, 255, 255]);

    [Fact]
    public void SparksLieBetweenTheirNeighboursAreCutAndFade()
    {
        var (below, spark, above) = (Plain(), Plain(), Plain());
        var shelf = Box("Shelf", 0, 0, 200, 200);
        shelf.Add<RectMask>();
        shelf.Add<CanvasGroup>().Alpha = 0.5f;
        Box("Below", 0, 0, 50, 50, shelf).Add<Image>().Sprite = new(below);
        var sparks = SceneObject.Rect("Sparks").Add<ParticleEffect>();
        sparks.Recipe = new(new Sprite(spark)) { Bursts = [(0, 1)], Life = 10, ColorOverLife = [Color.White] };
        // Entered between the two pictures, as the place among the children decides what is drawn
        // first.
        sparks.Owner.Enter(shelf);
        Box("Above", 0, 0, 50, 50, shelf).Add<Image>().Sprite = new(above);
        Frames(3);

        DrawOrder.Draw(_notes);
        Assert.Equal([(below, 0.5f), (spark, 0.5f), (above, 0.5f)], _notes.Drawn);
        Assert.Equal((1, 0), (_notes.Clips, _notes.OpenClips));
    }

    [Fact]
    public void APageThatFillsTheViewSparesWhatLiesBelow()
    {
        var (street, page, sign) = (Plain(), Plain(), Plain());
        SceneObject.Create("Street").Add<SpriteRenderer>().Sprite = new(street);
        var wall = Box("Page", 0, 0, 960, 1570).Add<Image>();
        (wall.Sprite, wall.IsOpaque) = (new(page), true);
        Box("Sign", 0, 0, 50, 50).Add<Image>().Sprite = new(sign);
        Frames(2);

        DrawOrder.Draw(_notes);
        Assert.Equal([page, sign], _notes.Drawn.Select(drawn => drawn.Texture));
        // Slightly see-through, the page no longer hides the street, which has to be drawn again.
        wall.Alpha = 0.9f;
        DrawOrder.Draw(_notes);
        Assert.Equal([street, page, sign], _notes.Drawn.Select(drawn => drawn.Texture));
        wall.Alpha = 1;
        // The page is 960 wide, so its left edge comes to 400 - 480 = -80 and uncovers the street
        // beside it.
        wall.RectTransform.AnchoredPosition = new Vector2(400, 0);
        DrawOrder.Draw(_notes);
        Assert.Equal(3, _notes.Drawn.Count);
    }
}
