/*
 * Holds the two page tabs and the sort button above the card wall. It doesn't touch the cards: the
 * chosen page goes out as OnChangeCardCollectionTab and the order as ChangeCategoryEvent, and
 * TabCardManagerV2 listens to both. The order is kept here for the caption and there for the
 * sorting, so every change has to go through Sort, which publishes it.
 */
using Quarvel.Client.Kit;

namespace Quarvel.Client.Cards;

/// Above the wall: whether heroes or cards hang there, and in which order.
public sealed class TabCardManagerTabNavigationCellView : TabCardMangerBaseCellView
{
    public const float Height = 115;

    private Toggle[] _tabs = null!;
    private SetTextBlock _order = null!;

    /// <summary>
    /// Starts as Mana, the enum's zero value, just like Order in TabCardManagerV2.
    /// </summary>
    private CardCollectionCategory _category;

    public override void Refresh() => _order.Set(Ui.Local("TITLE_" + _category));

    /// Whoever comes back finds his cards in the usual order.
    public override void Enter()
    {
        // If the order already is Mana nothing is published, which spares the wall a reload.
        if (_category != CardCollectionCategory.Mana) Sort(CardCollectionCategory.Mana);
    }

    /// After the last order comes the first one again.
    public void IncreaseCategory() => Sort((CardCollectionCategory)(((int)_category + 1) % Enum.GetValues<CardCollectionCategory>().Length));

    private void Sort(CardCollectionCategory category)
    {
        // Stored first, as Refresh takes the caption from it. From Arena, the last of five,
        // IncreaseCategory arrives here with (4 + 1) % 5 = 0, which is Mana.
        _category = category;
        Refresh();
        MessageBus.Publish(new ChangeCategoryEvent(category));
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // Choosing a hero above turns the wall to the heroes' page, by the same tab a finger would
        // use.
        MessageBus.Subscribe<SelectHeroInHeroRegion>(_ => _tabs[0].IsOn = true).AddTo(_disposable);
    }

    internal static SceneObject Build()
    {
        var cell = Make<TabCardManagerTabNavigationCellView>(Height, out var row);
        var rod = row.Picture("Rod", "GUI/Kit/Rail", 360, Height - 74, new(800, 35));
        rod.BlocksTouches = false;
        cell._tabs = row.Tabs("Pages", 242, Height - 41, 456, ("Heroes", "TITLE_HEROES"), ("Troops", "TITLE_TROOPS"));
        cell._tabs[0].Owner.News<CardManagerHeroTabNotifiIcon>(206, 48);
        cell._tabs[1].Owner.News<CardManagetTroopNotificationIcon>(206, 48);
        // Must match the page TabCardManagerV2 starts with, which is 1 too; otherwise tab and wall
        // would disagree until the next choice.
        cell._tabs[1].IsOn = true;
        cell._tabs.WhenChosen(page => MessageBus.Publish(new OnChangeCardCollectionTab(page)));
        var sort = row.Sign("SortButton", Meaning.Neutral, 603, Height - 37, 206, Ui.SmallSign, icon: "GUI/Kit/Order");
        sort.Clicked += cell.IncreaseCategory;
        cell._order = sort.Caption();
        return cell.Owner;
    }
}
