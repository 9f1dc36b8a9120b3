/*
 * Holds the price, currency and state of a thing on sale, with hooks that do nothing until a
 * subclass overrides them.
 */
using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Shop;

/// What is sold, and for how much.
public abstract class BaseShopItemData : IShopItem
{
    public ShopPackId packId;
    public string name = "";
    public float price;
    public CurrencyType currencyTypeToBuyThisPack = CurrencyType.Gem;
    public bool isCollected;

    /// As players read it.
    public virtual string Title => Ui.Local(name);

    /// <summary>
    /// Two outcomes only: CurrencyType.Key and None come out as gems too.
    /// </summary>
    public ResourceType PaidIn => currencyTypeToBuyThisPack == CurrencyType.Gold ? ResourceType.Gold : ResourceType.Gem;

    public virtual ShopItemType GetItemType() => ShopItemType.None;
    public virtual void BuyItem(string packUID = "") { }
    public virtual void OnItemPurchased() { }
    public virtual void OnItemPurchaseFailed() { }
}
