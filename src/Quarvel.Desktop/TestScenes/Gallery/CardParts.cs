/*
 * Draws a page of twelve card samples, each with a caption, so that the looks of a card tile can
 * be compared. A table pairs each caption with an action that receives the page and a place, and
 * builds its sample there. The loop below works out the places and runs the actions in table
 * order. Most entries go through the same card tile, and differ in the holding they show or in a
 * flag set afterwards.
 */
using Quarvel.Client.Kit;
using Quarvel.Engine;

namespace Quarvel.Desktop.TestScenes.Gallery;

/// All that a card can tell.
internal static class CardParts
{
    public static void Build(SceneObject page)
    {
        (string Name, Action<SceneObject, float, float> Show)[] states =
        [
            ("Owned", (at, x, y) => at.CardTile("Owned", x, y).Show(new CardHolding(1008, 7, 74, 200))),
            ("Can be upgraded", (at, x, y) => at.CardTile("Ready", x, y).Show(new CardHolding(1014, 7, 61, 50))),
            ("New", (at, x, y) => at.CardTile("New", x, y).Show(new CardHolding(1015, 6, 0, 2) { IsNew = true })),
            ("Highest level", (at, x, y) => at.CardTile("Highest", x, y).Show(new CardHolding(1033, 13, 0, 1))),
            ("Hero", (at, x, y) => at.CardTile("Hero", x, y).Show(new CardHolding(1, 7, 5, 4))),
            ("In the deck", (at, x, y) => { at.CardBed("Bed", x, y - 24); at.CardTile("Dealt", x, y).Show(new CardHolding(1007, 8, 126, 400)); }),
            ("Held", (at, x, y) => { var tile = at.CardTile("Held", x, y, 0.94f); tile.Show(1046, 6); tile.IsHeld = true; }),
            ("Dropped on", (at, x, y) => { at.CardBed("Lit", x, y - 24).IsLit = true; var tile = at.CardTile("Leaving", x, y - 18, 1.08f); tile.Show(1030, 7); tile.IsLeaving = true; }),
            ("Grey", (at, x, y) => { var tile = at.CardTile("Grey", x, y); tile.Show(new CardHolding(2002, 6, 0, 2)); tile.IsGrey = true; }),
            ("Not found yet", (at, x, y) => at.CardTile("Missing", x, y).Show(new CardHolding(1035))),
            ("Arena closed", (at, x, y) => at.CardTile("Closed", x, y).Show(new CardHolding(1044) { OpensAt = "Lighthouse" })),
            ("Parts", (at, x, y) =>
            {
                // The first two bars repeat the numbers of the "Owned" and "Can be upgraded"
                // tiles, 74 with 200 and 61 with 50, so bar and tile can be held against each
                // other.
                at.Copies("Some", x, y + 60, 160, 32).Show(74, 200);
                at.Copies("Enough", x, y + 10, 160, 32).Show(61, 50);
                at.Copies("All", x, y - 40, 160, 32).ShowHighest();
                at.LevelPlate("Level", x, y - 86, 1.25f).Show(7, true);
            }),
        ];
        for (var i = 0; i < states.Length; i++)
        {
            // Three columns stand 240 apart, and integer division moves each further row down by
            // 296. Entry 7 lands in column 1 of row 2, at 360, 468; the twelfth at 600, 172. A
            // thirteenth would get a negative y.
            var (x, y) = (120 + i % 3 * 240, 1220 - 160 - i / 3 * 296);
            page.Text("Title", x, y + 124, 220, 32, Letters.OnSign with { Size = 23 }).Text = states[i].Name;
            states[i].Show(page, x, y);
        }
    }
}
