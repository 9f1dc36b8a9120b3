using Quarvel.Client.App;

namespace Quarvel.Client.Shop;

/// One of today's deals; each is sold once.
public sealed class DailyDealShopItem(DailyDealData deal) : NormalShopItem(Contents(deal))
{
    public int slotIdOfItem => Deal.slotId;

    /// As the player sees it.
    public DailyDealData Deal { get; } = deal;

    public override void BuyItem() => MessageBus.Publish(new RequestBuyDailyDeal(Deal, this));

    public override void OnItemPurchased()
    {
        GameSingleton.Instance.ShopDataManager.OnDailyDealItemPurchased(slotIdOfItem);
        base.OnItemPurchased();
        MessageBus.Publish(new RefreshDailyDealShopGroup(this));
    }

    private static BaseShopItemData? Contents(DailyDealData deal)
    {
        BaseShopItemData? contents = deal.dealType switch
        {
            DailyDealItemType.Card => new ShopItemTroopCard { troopId = deal.contentId, numberOfTroop = deal.quantity },
            DailyDealItemType.CardPack => new ShopItemCardPack { type = (CardPackType)deal.contentId },
            DailyDealItemType.Gold => new ShopItemResourceData { value = deal.quantity, packId = ShopPackId.GoldPack1, currencyOfThisPack = CurrencyType.Gold },
            DailyDealItemType.Gem => new ShopItemResourceData { value = deal.quantity, packId = ShopPackId.GemPack1, currencyOfThisPack = CurrencyType.Gem },
            _ => null,
        };
        if (contents is not null) (contents.price, contents.currencyTypeToBuyThisPack, contents.isCollected) = (deal.priceInGold, CurrencyType.Gold, deal.isItemCollected);
        return contents;
    }
}
