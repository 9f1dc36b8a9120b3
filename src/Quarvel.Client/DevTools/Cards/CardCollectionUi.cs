/*
 * Fills a wall with tiles for the cards that the current deck doesn't use. While enabled it
 * listens for changes of tab, order, deck and unlocked cards, and each of them ends in RefreshUi,
 * which asks for the whole list again. The tab and the order are kept between refreshes.
 */
using Quarvel.Client.App;
using Quarvel.Client.Cards;
using Quarvel.Client.Kit;

namespace Quarvel.Client.DevTools;

/// All cards outside the deck, or all heroes. Their tiles are made once, and dealt anew after each change.
public sealed class CardCollectionUi : Component
{
    private const int HeroPage = 0;

    private readonly Bag _disposable = new();
    private readonly List<BaseCardUi> _tiles = [];
    private CardCollectionCategory _order;
    private int _currentTab = 1;

    private static CardManager Cards => GameSingleton.Instance.CardManager;

    public void RefreshUi()
    {
        var cards = CardOrder.Sorted(Cards.GetAllCardUnused(Cards.GetCurrentDeckId(), _currentTab == HeroPage), _order);
        // Tiles are only ever added: with 12 tiles and 9 cards, the last 3 are hidden below and
        // wait for a longer list.
        while (_tiles.Count < cards.Count)
        {
            var tile = Ui.CardCell();
            Owner.With(tile.Owner.Parent!);
            _tiles.Add(BaseCardUi.On<BaseCardUi>(tile));
        }
        foreach (var (i, tile) in _tiles.Index())
        {
            tile.Owner.Parent!.SetActive(i < cards.Count);
            if (i < cards.Count) tile.Show(cards[i]);
        }
    }

    protected override void OnEnabled()
    {
        MessageBus.Subscribe<OnChangeCardCollectionTab>(change =>
        {
            _currentTab = change.tabID;
            RefreshUi();
        }).AddTo(_disposable);
        MessageBus.Subscribe<ChangeCategoryEvent>(change =>
        {
            _order = change.category;
            RefreshUi();
        }).AddTo(_disposable);
        MessageBus.Subscribe<RefreshDeckEvent>(_ => RefreshUi()).AddTo(_disposable);
        MessageBus.Subscribe<CardUnlockedEvent>(_ => RefreshUi()).AddTo(_disposable);
        // Makes up for changes published while nothing was subscribed.
        RefreshUi();
    }

    /// <summary>
    /// Cleared and not disposed, since OnEnabled fills the same bag again.
    /// </summary>
    protected override void OnDisabled() => _disposable.Clear();
}
