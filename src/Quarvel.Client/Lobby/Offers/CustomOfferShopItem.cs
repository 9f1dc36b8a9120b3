namespace Quarvel.Client.Lobby;

/// An offer that can still be bought, and the minutes that are left for it.
public sealed record CustomOfferShopItem(OfferData _offerData, OperationConfigData _operationConfigData, double totalMinutes);

/// The player touched an offer at home.
public readonly record struct OnRequestOpenShopOffer(OfferData offerData, OperationConfigData offerOperationData);
