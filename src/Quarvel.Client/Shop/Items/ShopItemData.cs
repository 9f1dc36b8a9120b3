using Quarvel.Client.Cards;

namespace Quarvel.Client.Shop;

/// What is sold, and for how much.
public abstract class BaseShopItemData : IShopItem
{
    public ShopPackId packId;
    public string name = "";
    public float price;
    public CurrencyType currencyTypeToBuyThisPack = CurrencyType.Gem;
    public bool isCollected;

    public virtual ShopItemType GetItemType() => ShopItemType.None;
    public virtual void BuyItem() { }
    public virtual void OnItemPurchased() { }
    public virtual void OnItemPurchaseFailed() { }
}

public sealed class ShopItemResourceData : BaseShopItemData
{
    public float value;
    public CurrencyType currencyOfThisPack;

    public override ShopItemType GetItemType() => ShopItemType.Resource;
}

public sealed class ShopItemTroopCard : BaseShopItemData
{
    public int troopId;
    public int numberOfTroop;

    public override ShopItemType GetItemType() => ShopItemType.CardTroop;
    public override void OnItemPurchased() => MessageBus.Publish(new ItemCardTroopPurchasedEvent(troopId, numberOfTroop));
}

public sealed class ShopItemCardPack : BaseShopItemData
{
    public CardPackType type;

    public override ShopItemType GetItemType() => ShopItemType.CardPack;
}
