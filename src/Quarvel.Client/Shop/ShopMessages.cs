using Quarvel.Rules;

namespace Quarvel.Client.Shop;

// Each asks the server to sell something. The item hears when it is sold.
public readonly record struct RequestBuyItem(ShopPackId packId, IShopItem? shopItem = null, string packUID = "");
public readonly record struct RequestBuyDailyDeal(DailyDealData deal, IShopItem? shopItem = null, string packUID = "");
public readonly record struct RequestBuyOffer(int offerId, IShopItem? shopItem = null);

/// Asks the server for today's deals.
public readonly record struct RequestGetDailyDealData(bool NeedResetData);

/// Asks the server for other deals: 0 after a video, 1 for gems.
public readonly record struct RequestRefreshDailyDeal(int type);

/// The deals have changed: all, or the one that was sold.
public readonly record struct RefreshDailyDealShopGroup(IShopItem? itemPurchased = null);

/// Tells the server of offers that have no record yet (0), or whose time has just begun (1).
public readonly record struct RequestCheckOffers(int status, List<int> offerIds);

/// Brings the shop to that offer.
public readonly record struct SelectOfferEvent(int offerId);

/// Brings the shop down to the lucky clock.
public readonly struct RequestScrollToLuckySpin;

/// An offer was bought or is over.
public readonly struct RefreshOfferUi;

/// What came with an offer that was bought.
public sealed class BuyOfferResponseEvent
{
    public int offerId = -1;
    public CardPackContentData? packContentData;
    public string packUID = "";
    public InventoryCard? bonusCardData;
    public List<Reward> coins = [];
}
