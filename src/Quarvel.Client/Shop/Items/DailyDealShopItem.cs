/*
 * Offers one daily deal for gold. The deal's reward is wrapped in ShopGoods for the base class,
 * and BuyItem publishes a request that carries both the deal and this item.
 */
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Rules;

namespace Quarvel.Client.Shop;

/// One of today's deals; each is sold once.
public sealed class DailyDealShopItem(DailyDealData deal) : NormalShopItem(new ShopGoods(deal.Reward)
{
    packId = deal.Reward.Type == RewardType.Gem ? ShopPackId.GemPack1 : ShopPackId.GoldPack1,
    price = deal.priceInGold, currencyTypeToBuyThisPack = CurrencyType.Gold, isCollected = deal.isItemCollected,
}), IPassingGoods
{
    public int slotIdOfItem => Deal.slotId;

    /// As the player sees it.
    public DailyDealData Deal { get; } = deal;

    /// The new day begins, or others lie there by now.
    public bool AreGone => GameSingleton.Instance.ShopDataManager is var shop && (shop.AreDealsOver || !shop.DailyDealItems.Exists(other => other.slotIdOfItem == slotIdOfItem && other.Deal.IsSameAs(Deal)));

    public void SayGone()
    {
        // The toast comes either way; new deals are requested only when the day is over, not when
        // the list merely holds others.
        Toast.Tell("SHOP_OTHER_DEALS");
        if (GameSingleton.Instance.ShopDataManager.AreDealsOver) MessageBus.Publish(new RequestGetDailyDealData(true));
    }

    public override void BuyItem(string packUID = "") => MessageBus.Publish(new RequestBuyDailyDeal(Deal, this, packUID));

    public override void OnItemPurchased()
    {
        // Order: first the shop's data, then goods and tile through the base, last the refresh of
        // the group.
        GameSingleton.Instance.ShopDataManager.OnDailyDealItemPurchased(slotIdOfItem);
        base.OnItemPurchased();
        MessageBus.Publish(new RefreshDailyDealShopGroup(this));
    }
}
