namespace Quarvel.Client.Cards;

/// The server sent the player's cards.
public readonly record struct CardDataPack(List<CardDatabaseItem> listCardData);

/// The server sent the player's decks, and which of them fights.
public readonly record struct CardDeskDataPack(List<CardDeckData> listCardData, int? active = null);

/// The player has a new card; the server may have to learn of it.
public readonly record struct CardUnlockedEvent(int CardId, bool isSendToServer);

/// A deck was edited: the server gets this copy.
public readonly record struct DeckDataChangedEvent(CardDeckData changedData);

/// Whoever shows the deck draws it anew.
public readonly struct RefreshDeckEvent;

/// A card has come into the deck: the page shows where it lies.
public readonly record struct FocusOnNewCardSlot(int CardId);

/// Another deck is the current one.
public readonly struct ChangeDeckEvent;

public readonly record struct SwapHero(int oldHeroId, int newHeroId);

/// The player looks at a card.
public readonly record struct CardInfoPopupData(int CardId);

/// The shop sold copies of a card.
public readonly record struct ItemCardTroopPurchasedEvent(int cardId, int cardQuantities);

/// The server is asked to upgrade a card.
public readonly record struct RequestUpgradeCardData(int cardId);

public readonly record struct ServerResponseUpgradeCardData(InventoryCard cardData);

/// The player wants to see all heroes.
public readonly struct SelectHeroInHeroRegion;

/// Heroes, 0, or all other cards, 1, hang on the wall.
public readonly record struct OnChangeCardCollectionTab(int tabID);

public readonly record struct ChangeCategoryEvent(CardCollectionCategory category);

/// A card that is to come into a deck; in swap mode the deck's cards only change places.
public readonly record struct ChangeCardPopupData(int DeckId, int CardId, bool isSwapMode = false);

/// The house of the player shows its level anew.
public readonly struct PlayerCastleLevelUpdate;

/// The player has seen that his house moved up.
public readonly struct OnUserLevelChanged;
