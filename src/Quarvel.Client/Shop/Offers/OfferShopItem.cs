/*
 * Joins an offer's configuration with the player's record of it and starts the purchase. BuyItem
 * changes neither: it publishes a request or the lack of gems, and IsSoldOut follows once buyCount
 * in the record is updated.
 */
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Rules;

namespace Quarvel.Client.Shop;

/// An offer that runs for this player.
public sealed class OfferShopItem : NormalShopItem
{
    private const float LongestPurchase = 5;

    private readonly OperationConfigData _operationConfigData;
    private readonly OfferData _offerData;

    public OfferShopItem(OperationConfigData offer, OfferData record) : base(null)
    {
        (_operationConfigData, _offerData) = (offer, record);
        currencyTypeToBuyThisPack = offer.CURRENCYTYPE;
    }

    public bool IsSoldOut => _offerData.buyCount >= _operationConfigData.Maxbuy;
    private int Cost => (int)_operationConfigData.Cost;

    public OperationConfigData GetConfigData() => _operationConfigData;
    public OfferData GetData() => _offerData;
    public override ShopItemType GetItemType() => ShopItemType.Offer;
    public override void OnItemPurchased() { }

    public override void BuyItem(string packUID = "")
    {
        if (currencyTypeToBuyThisPack != CurrencyType.Gem) return;
        // With a cost of 100 and 70 gems, 30 are missing and no request goes out. A free offer
        // passes with 0 gems.
        var missing = Cost - Player.Me.gem;
        if (missing > 0)
        {
            MessageBus.Publish(new NotEnoughResourceEvent(ResourceType.Gem, missing));
            return;
        }
        // Announced before the request, so that the coins are already expected when an answer
        // comes.
        GainedCoins.Expect(OfferRules.GetContents(_operationConfigData), LongestPurchase);
        MessageBus.Publish(new RequestBuyOffer(_operationConfigData.Id, this));
    }
}
