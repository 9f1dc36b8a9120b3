/*
 * Defines the common base of things on sale and three kinds of them: coins, copies of a card, and
 * packs. Each kind supplies its own title and category. Only copies of a card act on a sale, by
 * publishing an event with the card's id and number; the other hooks stay empty.
 */
using Quarvel.Client.App;
using Quarvel.Client.Cards;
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

    public ResourceType PaidIn => currencyTypeToBuyThisPack == CurrencyType.Gold ? ResourceType.Gold : ResourceType.Gem;

    public virtual ShopItemType GetItemType() => ShopItemType.None;
    public virtual void BuyItem() { }
    public virtual void OnItemPurchased() { }
    public virtual void OnItemPurchaseFailed() { }
}

public sealed class ShopItemResourceData : BaseShopItemData
{
    public float value;
    public CurrencyType currencyOfThisPack;

    /// <summary>
    /// Without a name, any currency but gold reads as gems.
    /// </summary>
    public override string Title => name != "" ? base.Title : Ui.Local(currencyOfThisPack == CurrencyType.Gold ? "TITLE_GOLD" : "TITLE_GEMS");
    public override ShopItemType GetItemType() => ShopItemType.Resource;
}

public sealed class ShopItemTroopCard : BaseShopItemData
{
    public int troopId;
    public int numberOfTroop;

    /// <summary>
    /// A card without config gets an empty title instead of an exception.
    /// </summary>
    public override string Title => GameSingleton.Instance.CardManager.GetCardConfigData(troopId)?.Title ?? "";
    public override ShopItemType GetItemType() => ShopItemType.CardTroop;
    public override void OnItemPurchased() => MessageBus.Publish(new ItemCardTroopPurchasedEvent(troopId, numberOfTroop));
}

public sealed class ShopItemCardPack : BaseShopItemData
{
    public CardPackType type;

    /// <summary>
    /// The text key ends in the pack type, so a new type needs a text of its own.
    /// </summary>
    public override string Title => Ui.Local("PACK_NAME_" + type);
    public override ShopItemType GetItemType() => ShopItemType.CardPack;
}
