/*
 * Builds a still piece of the trophy road from four stops, counted from the bottom up, with the
 * border of the next arena above them and a page-sized popup over it all. Each stop draws its
 * cloth, way, tape and isle in that order at one height.
 */
using Quarvel.Art.Interface;
using Quarvel.Client.Kit;
using Quarvel.Engine;

namespace Quarvel.Desktop.TestScenes.Gallery;

/// Four rows of the trophy road, and the border of the next arena.
internal static class RoadParts
{
    private static readonly (string Isle, string State)[] Stops = [("Kraft", "Sewn"), ("Lamp", "Sewn"), ("Mint", "Chalk"), ("Slate", "Chalk")];

    public static void Build(SceneObject page)
    {
        for (var i = 0; i < Stops.Length; i++)
        {
            // Half a row is added to reach the middle of each strip. Stops 0 and 2 swing to the
            // right of the way, 1 and 3 to the left.
            var (isRight, y) = (i % 2 == 0, (i + 0.5f) * KitPrints.RoadRow);
            page.Picture("Cloth", $"GUI/Kit/Quilt_7_{i}", 360, y, new(960, KitPrints.RoadSlice));
            page.Picture("Way", $"GUI/Kit/Way_{(isRight ? "Right" : "Left")}_{Stops[i].State}", 409, y);
            // The first two stops are the sewn ones in the table; a change there has to be made
            // here too.
            page.Picture("Tape", i < 2 ? "GUI/Kit/Tape" : "GUI/Kit/Tape_Pale", 36, y);
            page.Picture("Isle", "GUI/Kit/Isle_" + Stops[i].Isle, 409 + (isRight ? 1 : -1) * KitPrints.RoadSwing, y);
        }
        // Four rows end at this height, so the number goes with the length of Stops.
        page.Picture("Zip", "GUI/Kit/Zip", 360, 4 * KitPrints.RoadRow - 20);
        page.Picture("Slide", "GUI/Kit/Slide", 404, 4 * KitPrints.RoadRow - 40);
        page.Picture("Trophies", "GUI/Kit/Flag_Trophies", 118, 620);
        page.With(Ui.Screen<PagePopup>(top: Header.Height + 84).Title("TITLE_REGION").Over((_, screen) => screen.Header()).Done());
    }

    /// A popup as large as the window
    private sealed class PagePopup : AnimatedPopup;
}
