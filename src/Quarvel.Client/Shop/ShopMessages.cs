namespace Quarvel.Client.Shop;

/// <summary>An offer was bought or is over.</summary>
public readonly struct RefreshOfferUi;

/// <summary>Asks the server to sell one of today's deals.</summary>
public readonly record struct RequestBuyDailyDeal(int slotId, object? shopItem = null);

/// <summary>Asks the server to open a waiting pack at once, for gems.</summary>
public readonly record struct RequestOpenChestSlotByGem(int slotID);
