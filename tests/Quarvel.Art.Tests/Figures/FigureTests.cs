/*
 * Draws figures from Roster.Recipes in memory and inspects their pixels: nothing may be blank or
 * touch the frame's edge, and a recipe must draw the same twice.
 */
using Quarvel.Art.Figures;
using Quarvel.Art.Light;

namespace Quarvel.Art.Tests.Figures;

public class FigureTests
{
    [Fact]
    public void EveryMoveOfEveryFigureIsDrawnWholeAndInsideItsFrame() => Parallel.ForEach(Roster.Recipes, recipe =>
    {
        foreach (var (act, facing, frame, picture) in recipe.Value().Frames(0.7f))
        {
            Assert.True(picture.Pixels.Any(value => value > 0), $"{recipe.Key} {facing} {act} {frame} is empty");
            // A pixel takes four bytes and the fourth is its opacity, so pixel 5 is tested at byte
            // 23.
            Assert.False(Border(picture).Any(pixel => picture.Pixels[pixel * 4 + 3] > 0), $"{recipe.Key} {facing} {act} {frame} is cut off");
        }
    });

    [Theory]
    [InlineData("Brona")]
    [InlineData("Stonemason's Golem")]
    [InlineData("Mouse Mill")]
    public void ARecipeAlwaysGivesTheSamePicture(string name)
    {
        var (one, other) = (Roster.Recipes[name]().Undyed(Act.Attack, 0.5f, Facing.Side, 1), Roster.Recipes[name]().Undyed(Act.Attack, 0.5f, Facing.Side, 1));
        Assert.Equal(one.Pixels, other.Pixels);
        Assert.Equal(one.Dye, other.Dye);
        Assert.NotEqual(one.Pixels, Roster.Recipes[name]().Draw(Act.Attack, 0.5f, Facing.Side, Team.Blue, 1).Pixels);
    }

    /// <summary>
    /// Lists pixel numbers, not byte offsets. A picture 4 wide and 3 high gives 0-3, 8-11, then 0,
    /// 3, 4, 7, 8, 11; corners come twice, which doesn't matter to Any.
    /// </summary>
    private static IEnumerable<int> Border(Picture picture) =>
        Enumerable.Range(0, picture.Width).Concat(Enumerable.Range((picture.Height - 1) * picture.Width, picture.Width))
            .Concat(Enumerable.Range(0, picture.Height).SelectMany(line => new[] { line * picture.Width, (line + 1) * picture.Width - 1 }));
}
