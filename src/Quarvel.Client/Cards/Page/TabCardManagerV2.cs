/*
 * Runs the card page: one recycled list with the hero region, the deck tray, the navigation row
 * and the wall of unused cards. The cells don't call this tab but publish events, and OnEnabled
 * ties these to LoadData, Turn, Sort and ShowHeroes. LoadData rebuilds _listCardUnused from deck,
 * page and order, then has the list show it. The template below builds the page and passes Plan to
 * the list.
 */
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Platform;

namespace Quarvel.Client.Cards;

/// The player's tool case with the current deck, and below it the wall where all other cards hang.
public sealed class TabCardManagerV2 : BaseTab
{
    private const int CardsInRow = 4, HeroPage = 0;
    private const float HeaderHeight = 69, Gap = 15, CardHeight = 260, FreeBelow = 70;
    private const float ReadySeconds = 1.2f, ShineSeconds = 4, DeckGlide = 0.3f;

    public RecycledList _scroller = null!;

    /// <summary>
    /// Replaced as a whole by Hang, never edited in place.
    /// </summary>
    private List<int> _listCardUnused = [];
    private int _currentTab = 1;

    public CardCollectionCategory Order { get; private set; }

    private static CardManager Cards => GameSingleton.Instance.CardManager;

    public override LobbyTabCode GetTabCode() => LobbyTabCode.CardManagerTab;

    public override void Show()
    {
        Report.Send(GameAnalyticsEvent.general_collection_screen);
        base.Show();
        // Goes over a copy, because Enter of the navigation row may publish a new order, which
        // reloads the list while this loop still runs.
        foreach (var cell in _scroller.Cells.ToArray()) cell.Get<TabCardMangerBaseCellView>()?.Enter();
    }

    /// <summary>
    /// The tile callbacks read the field each time they are called, so they see the list Hang made
    /// last; a list captured here would stay the empty one from the start. The space at the end
    /// lets the last row scroll clear of the drawer.
    /// </summary>
    internal ListPlan Plan() => new ListPlan()
        .Space(HeaderHeight + Math.Max(0, GameScreen.GetNotchSize()))
        .Row(TabCardMangerHeroRegionCellView.Height, TabCardMangerHeroRegionCellView.Build)
        .Row(TabCardManagerUserDeckInfoCellView.Height, TabCardManagerUserDeckInfoCellView.Build)
        .Space(Gap)
        .Row(TabCardManagerTabNavigationCellView.Height, TabCardManagerTabNavigationCellView.Build)
        .Tiles(CardsInRow, CardHeight, () => _listCardUnused.Count, () => BaseCardUi.On<BaseCardUi>(Ui.CardCell()), (card, i) => card.Show(_listCardUnused[i]))
        .Space(FreeBelow + Drawer.Height);

    protected override void OnEnabled()
    {
        MessageBus.Subscribe<SelectHeroInHeroRegion>(_ => ShowHeroes()).AddTo(_disposable);
        MessageBus.Subscribe<OnChangeCardCollectionTab>(change => Turn(change.tabID)).AddTo(_disposable);
        MessageBus.Subscribe<RefreshDeckEvent>(_ => LoadData()).AddTo(_disposable);
        MessageBus.Subscribe<CardUnlockedEvent>(_ => LoadData()).AddTo(_disposable);
        MessageBus.Subscribe<ChangeCategoryEvent>(change => Sort(change.category)).AddTo(_disposable);
        Timers.EverySeconds(ReadySeconds, HopWhereReady).AddTo(_disposable);
        Timers.EverySeconds(ShineSeconds, Shine).AddTo(_disposable);
        // Whatever changed while the tab was disabled was not heard, so the cards are fetched
        // anew.
        LoadData();
    }

    private void LoadData()
    {
        // Must come before Reload, which asks for the count and the cards of the new list.
        Hang();
        _scroller.Reload(keepOffset: true);
    }

    /// <summary>
    /// The last argument of GetAllCardUnused is true on page 0, the heroes, and false on page 1.
    /// </summary>
    private void Hang() => _listCardUnused = CardOrder.Sorted(Cards.GetAllCardUnused(Cards.GetCurrentDeckId(), _currentTab == HeroPage), Order);

    private void Turn(int page)
    {
        // The navigation row may report the page that is already open; that needs no reload.
        if (page == _currentTab) return;
        _currentTab = page;
        LoadData();
    }

    /// The rows stay where they are, only other cards hang there, still swinging.
    private void Sort(CardCollectionCategory order)
    {
        if (order == Order) return;
        Order = order;
        LoadData();
        // Runs after the reload, so it is the newly hung cards that swing. Tiles without a string
        // are passed over.
        foreach (var card in _scroller.Owner.GetAllInChildren<BaseCardUi>())
            if (card.tile?.String is not null) card.Swing();
    }

    private void ShowHeroes()
    {
        // The deck row is searched among the list's present cells; if it isn't there, nothing
        // glides. The hero stands on that row, so gliding to it brings him into view.
        if (_scroller.Cells.Select(cell => cell.Get<TabCardManagerUserDeckInfoCellView>()).FirstOrDefault(deck => deck is not null) is { } deck)
            _scroller.GlideTo(deck.RectTransform, DeckGlide, 1);
    }

    private void Shine()
    {
        foreach (var tile in _scroller.Owner.GetAllInChildren<CardTile>()) tile.Shine();
    }

    /// Cards that have enough copies call for attention.
    private void HopWhereReady()
    {
        // Every bar in the list is asked, whether its card is ready or not; the choice is left to
        // CopiesBar.
        foreach (var copies in _scroller.Owner.GetAllInChildren<CopiesBar>()) copies.Hop();
    }
}

/// <summary>
/// Builds the page that TabCardManagerV2 runs on: a column 720 wide for the list, then the lid and
/// its rail across the top. The tab is added before the list because Plan is called on it.
/// </summary>
[Template("Prefabs/Lobby/TabCardManagerV2")]
internal static class TabCardManagerTemplate
{
    private const float LidHeight = 98;

    private static SceneObject Build()
    {
        var page = SceneObject.Rect("Cards");
        page.RectTransform.Stretch();
        var tab = page.Add<TabCardManagerV2>();
        var column = page.With(SceneObject.Rect("Column"));
        (column.RectTransform.AnchorMin, column.RectTransform.AnchorMax, column.RectTransform.SizeDelta) = (new(0.5f, 0), new(0.5f, 1), new(720, 0));
        tab._scroller = column.List("List", tab.Plan());
        tab._scroller.SoftEdge = 0;
        tab._scroller.Owner.Teaches(TutorialObjectId.CardMangerTroopCollection);
        // Cards slide under the lid, not between the purse's signs.
        foreach (var (piece, top, height) in new[] { ("Chest", -20f, LidHeight + 20), ("Rail", LidHeight - 5, 11) })
        {
            // Each strip hangs from the page's upper edge and reaches 12 beyond either side. The
            // chest runs from 20 above the edge to 98 below it, the rail from 93 to 104, so the
            // rail covers the chest's lower rim.
            var lid = page.With(SceneObject.Rect(piece));
            (lid.RectTransform.AnchorMin, lid.RectTransform.AnchorMax, lid.RectTransform.Pivot) = (new(0, 1), Vector2.One, new(0.5f, 1));
            (lid.RectTransform.SizeDelta, lid.RectTransform.AnchoredPosition) = (new(24, height), new(0, -top));
            lid.Face(piece).BlocksTouches = false;
        }
        return page;
    }
}
