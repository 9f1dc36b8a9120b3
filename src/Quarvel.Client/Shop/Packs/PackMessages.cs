using System.Numerics;

namespace Quarvel.Client.Shop;

/// <summary>Asks the server for what is in the won pack.</summary>
public readonly record struct RequestOpenCardPackEvent(bool isEnoughKey);

/// <summary>The player leaves the won pack behind.</summary>
public readonly struct SkipPackRequest;

/// <summary>The keys are on their way into a pack.</summary>
public readonly record struct RequestDecreaseKeyBeforeOpenCardpack(int numberKey);

/// <summary>Opens the screen on which a pack is unpacked; it calls for the contents whenever it needs them.</summary>
public sealed record ShowCardPackRequest(CardPackType type, Action requestAction);

/// <summary>A pack was unpacked and put away.</summary>
public readonly struct OnPopupCardPackClose;

/// <summary>The page about a pack was left, to open the pack or not.</summary>
public readonly record struct CardPackPopupInfoCloseEvent(bool requestOpenCardPack);

/// Something was earned or bought: it flies from that place of the world to where it is counted.
public readonly record struct ItemResourcePurchasedEvent(CurrencyType currencyType, Vector3 startPosition, float duration = 0.5f);

/// <summary>Opens the shop where gems are sold.</summary>
public readonly struct OpenGemShopRequest;
