/*
 * Puts a ShopGoods on the shelf: BuyItem publishes the request, and a sale is passed on to the
 * goods and then the tile. Without goods nothing is requested.
 */
namespace Quarvel.Client.Shop;

/// An item on the shop's shelves.
public class NormalShopItem : BaseShopItemData
{
    public NormalShopItem(ShopGoods? itemData)
    {
        this.itemData = itemData;
        // Price and packId are not copied; they stay on itemData.
        if (itemData is not null) (isCollected, currencyTypeToBuyThisPack) = (itemData.isCollected, itemData.currencyTypeToBuyThisPack);
    }

    public ShopGoods? itemData { get; }
    public IShopItemUi? currentShopItemUi { get; set; }

    public override ShopItemType GetItemType() => itemData?.GetItemType() ?? ShopItemType.None;

    public override void BuyItem(string packUID = "")
    {
        if (itemData is not null) MessageBus.Publish(new RequestBuyItem(itemData.packId, this, packUID));
    }

    public override void OnItemPurchased()
    {
        itemData?.OnItemPurchased();
        currentShopItemUi?.OnItemPurchased();
    }
}
