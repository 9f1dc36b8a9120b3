/*
 * Sells a Reward, whose type decides the category. BuyItem stays the empty one of the base, since
 * NormalShopItem sends the request for it.
 */
using Quarvel.Client.Cards;
using Quarvel.Client.Kit;
using Quarvel.Rules;

namespace Quarvel.Client.Shop;

/// Gold, gems, a pack, or copies of a card.
public sealed class ShopGoods(Reward contents) : BaseShopItemData
{
    public Reward Contents => contents;
    public bool IsCard => contents.Type == RewardType.Card;

    /// <summary>
    /// A name that was set wins over the one made from the contents.
    /// </summary>
    public override string Title => name != "" ? base.Title : Ui.NameOf(contents);

    public override ShopItemType GetItemType() => contents.Type switch
    {
        RewardType.Card => ShopItemType.CardTroop,
        RewardType.Pack => ShopItemType.CardPack,
        _ => ShopItemType.Resource,
    };

    public override void OnItemPurchased()
    {
        if (IsCard) MessageBus.Publish(new ItemCardTroopPurchasedEvent(contents.Id, contents.Quantity));
    }
}
