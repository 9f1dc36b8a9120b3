namespace Quarvel.Client.App;

/// The shop's shelves.
public enum ShopGroupId { None, CardPack, Gold, Gem, Offer }

/// Asks the shop to scroll to a shelf.
public readonly record struct SelectShopEvent(ShopGroupId groupId);

/// Asks the server to swap gems for that much gold.
public readonly record struct RequestGoldExchange(int goldValue);
