namespace Quarvel.Client.Shop;

/// An item on the shop's shelves.
public class NormalShopItem : BaseShopItemData
{
    public NormalShopItem(BaseShopItemData? itemData)
    {
        this.itemData = itemData;
        if (itemData is not null) (isCollected, currencyTypeToBuyThisPack) = (itemData.isCollected, itemData.currencyTypeToBuyThisPack);
    }

    public BaseShopItemData? itemData { get; }
    public IShopItemUi? currentShopItemUi { get; set; }

    public override ShopItemType GetItemType() => itemData?.GetItemType() ?? ShopItemType.None;

    public virtual string GetPriceString() => $"<sprite={(currencyTypeToBuyThisPack == CurrencyType.Gold ? 0 : 1)}> {itemData?.price ?? 0:N0} ";

    public override void BuyItem()
    {
        if (itemData is null) return;
        MessageBus.Publish(new RequestBuyItem(itemData.packId, this));
        if (itemData is ShopItemCardPack)
            CachedPack.Remember(PackOf(itemData.packId), RequestType.BuyItemRequest, record => record.shopPackIDBuyPack = itemData.packId);
    }

    public override void OnItemPurchased()
    {
        itemData?.OnItemPurchased();
        currentShopItemUi?.OnItemPurchased();
    }

    private static CardPackType PackOf(ShopPackId id) => id switch
    {
        ShopPackId.CardPack2 => CardPackType.MagicalPack,
        ShopPackId.CardPack3 => CardPackType.HeroPack,
        ShopPackId.CardPack4 => CardPackType.PlatinumPack,
        ShopPackId.CardPack5 => CardPackType.SuperMagicalPack,
        ShopPackId.CardPack6 => CardPackType.LegendaryDragonPack,
        _ => CardPackType.GiantPack,
    };
}
