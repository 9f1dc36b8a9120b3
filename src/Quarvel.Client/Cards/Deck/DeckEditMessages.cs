namespace Quarvel.Client.Cards;

/// Where a card lies while a deck is edited: on the mat before the case, or in it.
public enum CardSlotType { BaseSlot, DeckSlot }

public readonly record struct CardSlot(CardSlotType cardSlotType, int cardID, int slotID);

/// A card was dropped on another one.
public readonly record struct OnCardReplaced(CardSlot NewCard, CardSlot OldCard);

/// A card of the deck was tapped.
public readonly record struct OnCardSelected(int cardID, CardConfigData? cardConfigData, int slotID);
