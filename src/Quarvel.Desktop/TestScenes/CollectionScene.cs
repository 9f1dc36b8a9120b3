/*
 * Shows the cards in a scrolling wall under two tabs that choose the order, while the frame meter
 * runs. The scene waits two frames, then builds the page and enters its canvas. The page keeps its
 * own array of card numbers: a tab sorts it in place and reloads the wall, which calls Fill with
 * positions in that array.
 */
using Quarvel.Client.App;
using Quarvel.Client.Cards;
using Quarvel.Client.Kit;
using Quarvel.Engine;

namespace Quarvel.Desktop.TestScenes;

/// All cards on one page, four in a row: what a full screen with a long list costs to write and to draw.
[TestScene("collection")]
internal sealed class CollectionScene : Component
{
    protected override void OnCreated()
    {
        _ = GameSingleton.Instance;
        Timers.AfterFrames(2, () =>
        {
            var canvas = TestScreen.Canvas();
            canvas.With(CollectionPage.Build());
            canvas.Enter();
            _ = FrameMeter.Instance;
        });
    }
}

internal sealed class CollectionPage : Component
{
    /// <summary>
    /// In the order of the tabs in Build, which picks from here by position; another tab needs
    /// another entry.
    /// </summary>
    private static readonly Func<int, int>[] Orders = [Cost, card => (int)GameSingleton.Instance.CardManager.GetCardConfigData(card)!.RARITY];

    private readonly int[] _cards = [.. GameSingleton.Instance.CardManager.GetAllCardID()];
    private RecycledList? Wall { get; set; }

    public static SceneObject Build() => Ui.Screen<CollectionPage>(top: 36, bottom: Drawer.Height, side: 6)
        .Backdrop("GUI/Kit/Pegboard")
        .Part(58, (page, place) =>
        {
            var tabs = place.Tabs("Order", 354, 29, 680, ("Cost", "TITLE_SETTING"), ("Rarity", "TITLE_REGION"));
            for (var i = 0; i < tabs.Length; i++)
            {
                // Copied in each turn, because the handler runs later, when i has already reached
                // tabs.Length.
                var order = Orders[i];
                tabs[i].Changed += isOn => page.Sort(isOn, order);
            }
            // Comes after the handlers are attached, so that a change it raises reaches Sort.
            tabs[0].IsOn = true;
        })
        .List(page => new ListPlan().Space(16).Tiles(4, 260, () => page._cards.Length, Ui.CardCell, page.Fill).Space(40), page => page.Wall)
        .Over((_, screen) => screen.Rail())
        .Over((_, screen) => screen.Drawers(("Shop", "Shop", "TITLE_OK"), ("Cards", "Cards", "TITLE_SETTING"), ("Home", "Home", "TITLE_HOME"))[1].IsOn = true)
        .Done();

    private static int Cost(int card) => GameSingleton.Instance.CardManager.GetCardConfigData(card)!.Manacost;

    /// <summary>
    /// What is shown depends on the position, not the card: the first 44 tiles get levels 1 to 13
    /// in turn, the rest 0. Position 13 starts again at level 1 and has 91 % 70 = 21 copies.
    /// </summary>
    private void Fill(CardTile tile, int index) =>
        tile.Show(new CardHolding(_cards[index], index < 44 ? 1 + index % 13 : 0, index * 7 % 70, 50) { IsNew = index == 2, OpensAt = index > 51 ? "Lighthouse" : null });

    private void Sort(bool isOn, Func<int, int> by)
    {
        if (!isOn) return;
        // Array.Sort isn't stable, so cards of equal cost or rarity may change places among
        // themselves.
        Array.Sort(_cards, (a, b) => by(a) - by(b));
        // There may be no wall yet while the page is being built, and then there is nothing to
        // reload.
        Wall?.Reload();
    }
}
