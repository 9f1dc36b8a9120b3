/*
 * Shows the current deck: a tile in a bed for each card, the hero, the average cost and the deck
 * tags. Build makes a fixed set of beds and tiles; Refresh fills them from the CardManager and
 * hides those the deck doesn't need. Enter, Light and the deck change only animate the tiles, and
 * OnDisabled puts back whatever they left unfinished. _beds and _troopCardUi run in parallel: the
 * same index means the same place.
 */
using System.Numerics;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Cards;

/// The tray: the cards of the current deck in their beds, the tags of the other decks, and the hero, who stands on the rim.
public sealed class TabCardManagerUserDeckInfoCellView : TabCardMangerBaseCellView
{
    public const float Height = 600;

    private const float DropSeconds = 0.16f, DropPause = 0.03f, LidSeconds = 0.14f, LitSeconds = 1.6f;

    private readonly List<BaseCardUi> _troopCardUi = [];
    private readonly List<CardBed> _beds = [];
    private StageFigure _hero = null!;
    private Label averageCost = null!;
    /// <summary>
    /// The deck of the last Refresh, or -1 before the first.
    /// </summary>
    private int _shownDeck = -1;

    public List<BaseCardUi> GetTroopCardUis() => _troopCardUi;

    public override void Refresh()
    {
        var deck = Cards.CurrentDeck;
        for (var i = 0; i < _troopCardUi.Count; i++)
        {
            _troopCardUi[i].Owner.SetActive(i < deck.CardList.Count);
            if (i < deck.CardList.Count) _troopCardUi[i].Show(deck.CardList[i]);
        }
        _hero.Show(deck.HeroId);
        // The number of tiles built, hidden ones included, not the number of cards in the deck.
        Cards.ShownCards = _troopCardUi.Count;
        averageCost.Text = $"{Ui.Local("TITLE_AVERAGE_COST")} {Cards.GetAverageMana(deck.Id):N1}";
        // The tiles bounce only when another deck replaces one already shown, not at the first
        // Refresh nor when cards change within a deck. _shownDeck is therefore updated after this
        // test.
        if (_shownDeck >= 0 && _shownDeck != deck.Id)
            foreach (var card in _troopCardUi) card.Transform.PunchScale(new(0, 0.15f, 0), 0.2f, 2, 1).Eased(Ease.InOutCubic);
        _shownDeck = deck.Id;
    }

    /// The cards drop into their beds, one after the other.
    public override void Enter()
    {
        for (var i = 0; i < _troopCardUi.Count; i++)
        {
            var card = _troopCardUi[i].Transform;
            // Scaled to nothing until its turn, then it falls from 1.3 to 1. The first card starts
            // after 0.14 seconds, the sixth after 0.14 + 5 * 0.03 = 0.29.
            card.LocalScale = Vector3.Zero;
            Tweens.Value(1.3f, 1, DropSeconds, size => card.LocalScale = new(size)).Eased(Ease.InQuad).Delayed(LidSeconds + i * DropPause).For(card);
        }
        _hero.Hop();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        MessageBus.Subscribe<FocusOnNewCardSlot>(news => Light(news.CardId)).AddTo(_disposable);
    }

    /// The new card jumps in its bed, which glows for a while.
    private void Light(int card)
    {
        foreach (var (bed, tile) in _beds.Zip(_troopCardUi))
        {
            // Written for every bed, so a bed lit earlier goes dark when another card gets the
            // light. A card that isn't in the deck lights none.
            bed.IsLit = tile.CardId == card;
            if (bed.IsLit) tile.Transform.PunchScale(new(0.08f), 0.5f, 2);
        }
        Timers.AfterSeconds(LitSeconds, DimBeds).AddTo(_disposable);
    }

    private void DimBeds()
    {
        foreach (var bed in _beds) bed.IsLit = false;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        DimBeds();
        foreach (var card in _troopCardUi)
        {
            Tweens.Kill(card.Transform);
            // A tween killed halfway leaves its scale behind, and a card still waiting in Enter
            // would stay at zero and unseen. So the size is set back by hand.
            card.Transform.LocalScale = Vector3.One;
        }
    }

    internal static SceneObject Build()
    {
        var cell = Make<TabCardManagerUserDeckInfoCellView>(Height, out var row);
        row.Picture("Tray", "GUI/Kit/CaseTray", 360, 300, new(716, 600));
        for (var i = 0; i < CardManager.TroopPerDeck; i++)
        {
            // Three in a row, filled from the left and from the top: index 0 lies at (120, 438),
            // index 4 at (312, 160).
            var (x, y) = (120 + i % 3 * 192, Height - 162 - i / 3 * 278);
            cell._beds.Add(row.CardBed($"Bed{i}", x, y));
            var tile = row.CardTile($"Card{i}", x, y + 21, 1.05f);
            tile.Press();
            cell._troopCardUi.Add(BaseCardUi.On<BaseCardUi>(tile));
        }
        DeckSelectionIndicator.Build(row);
        row.Icon("Mana", 662, Height - 386, 100);
        cell.averageCost = row.Text("AverageCost", 662, Height - 476, 100, 82, Letters.OnPaper with { Size = 22, SmallestSize = 12 }, Letters.Chalk);
        cell._hero = StageFigure.Build(row, 186, Height - 8, 2.6f);
        row.Teaches(TutorialObjectId.DeckUi);
        return cell.Owner;
    }
}
