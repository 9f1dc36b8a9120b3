using System.Numerics;

namespace Quarvel.Client.Shop;

/// Asks the server for what is in the won pack, the one that the player sees.
public readonly record struct RequestOpenCardPackEvent(bool isEnoughKey, CardPackType pack, string packUID);

/// The player leaves the won pack behind.
public readonly record struct SkipPackRequest(CardPackType pack);

/// The keys are on their way into a pack.
public readonly record struct RequestDecreaseKeyBeforeOpenCardpack(int numberKey);

/// Opens the screen on which a pack is unpacked; it calls for the contents whenever it needs them, with the id that names them.
public sealed record ShowCardPackRequest(CardPackType type, Action<string> requestAction);

/// Opens the same screen with contents that are there already.
public sealed record ShowOpenedPack(CardPackType type, PackDataResponseFromServer contents);

/// A pack was unpacked and put away.
public readonly struct OnPopupCardPackClose;

/// The page about a pack was left, to open the pack or not.
public readonly record struct CardPackPopupInfoCloseEvent(bool requestOpenCardPack);

/// Something was earned or bought: it flies from that place of the world to where it is counted.
public readonly record struct ItemResourcePurchasedEvent(CurrencyType currencyType, Vector3 startPosition, float duration = 0.5f);

/// Opens the shop where gems are sold.
public readonly struct OpenGemShopRequest;

/// The contents of that pack have arrived: the server need not keep them any longer.
public readonly record struct ConfirmGetPackFromServer(string currentTimePackUID);

/// Asks the server how many keys the player has.
public readonly struct RefreshNumberCardPackKey;

/// Asks the server to sell keys for gems.
public readonly record struct RequestBuyKeyEvent(int numberKey);

/// The server told of the keys.
public readonly struct RequestUpdateKeyUI;

// The packs that wait in the lobby's slots: a countdown begins, a watched video shortens it, gems end it at once, for the price that was shown.
public readonly record struct RequestCountdownChestSlot(int slotID);
public readonly record struct RequestReduceUnlockTime(int slotID, int timeReduceBySecond);
public readonly record struct RequestOpenChestSlotByGem(int slotID, int price, string packUID);

/// Developers ask the server for a waiting pack.
public readonly struct RequestAddChest;

/// The server answered with a slot as it is now.
public sealed record ChestSlotCallback(SlotData slotData);

/// A slot holds another pack or none.
public readonly struct OnHomeChestSlotChangeData;

/// A slot's countdown went on.
public readonly struct OnHomeChestSlotChangeStatus;
