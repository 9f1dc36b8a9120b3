namespace Quarvel.Client.Shop;

/// <summary>The shop's shelves.</summary>
public enum ShopGroupId { None, CardPack, Gold, Gem, Offer }

/// <summary>Asks the shop to scroll to a shelf.</summary>
public readonly record struct SelectShopEvent(ShopGroupId groupId);

/// <summary>Asks the server to swap gems for that much gold.</summary>
public readonly record struct RequestGoldExchange(int goldValue);

/// <summary>An offer was bought or is over.</summary>
public readonly struct RefreshOfferUi;

/// <summary>Asks the server to sell one of today's deals.</summary>
public readonly record struct RequestBuyDailyDeal(int slotId, object? shopItem = null);

/// <summary>Asks the server to open a waiting pack at once, for gems.</summary>
public readonly record struct RequestOpenChestSlotByGem(int slotID);
