namespace Quarvel.Client.App;

/// <summary>The shop's shelves.</summary>
public enum ShopGroupId { None, CardPack, Gold, Gem, Offer }

/// <summary>Asks the shop to scroll to a shelf.</summary>
public readonly record struct SelectShopEvent(ShopGroupId groupId);

/// <summary>Asks the server to swap gems for that much gold.</summary>
public readonly record struct RequestGoldExchange(int goldValue);
