/*
 * Reports to analytics which shop items are viewed and for which a checkout begins. Both paths end
 * in Send, which adds the same parameters to either event, and Id gives the key under which views
 * are counted and reported. View must count before it sends, because Send reads the count back.
 */
using System.Globalization;
using Quarvel.Client.Platform;
using static Quarvel.Client.Platform.GameAnalyticsParameterName;

namespace Quarvel.Client.Shop;

/// What the player looks at in the shop, and what he sets out to buy.
internal static class ItemReports
{
    public static void View(BaseShopItemData item)
    {
        ShopAnalyticsLocalData.Now.CountView(Id(item));
        Send(GameAnalyticsEvent.shop_view_item, item);
    }

    public static void BeginCheckout(BaseShopItemData item) => Send(GameAnalyticsEvent.shop_begin_checkout, item);

    private static string Id(BaseShopItemData item) => item switch
    {
        OfferShopItem offer => $"{offer.GetConfigData().Id}",
        ShopGoods { IsCard: true } card => $"{card.Contents.Id}",
        _ => $"{item.packId}",
    };

    /// <summary>
    /// An offer's cost comes from its config, not from its price field. The invariant culture keeps
    /// the decimal point, so 4.99 never becomes 4,99.
    /// </summary>
    private static void Send(GameAnalyticsEvent what, BaseShopItemData item) => Report.Send(what,
        Report.Text(item_id, Id(item)), Report.Text(item_category, item.GetItemType()), Report.Whole(count_view, ShopAnalyticsLocalData.Now.GetViews(Id(item))),
        new GameAnalyticsParamsMixed(ParameterValueType.doubleType, nameof(money), (item is OfferShopItem offer ? offer.GetConfigData().Cost : item.price).ToString(CultureInfo.InvariantCulture)),
        Report.Cup, Report.PlayTime, Report.Text(currency_type, item.currencyTypeToBuyThisPack), Report.Arena, Report.HighestArenaNumber, Report.GameStage,
        Report.Text(source, ShopAnalyticsLocalData.Now.GetSources()));
}
