namespace Quarvel.Client.Cards;

/// <summary>The server sent the player's cards.</summary>
public readonly record struct CardDataPack(List<CardDatabaseItem> listCardData);

/// <summary>The server sent the player's decks.</summary>
public readonly record struct CardDeskDataPack(List<CardDeckData> listCardData);

/// <summary>The player has a new card; the server may have to learn of it.</summary>
public readonly record struct CardUnlockedEvent(int CardId, bool isSendToServer);

/// <summary>A deck was edited: the server gets this copy.</summary>
public readonly record struct DeckDataChangedEvent(CardDeckData changedData);

/// <summary>Whoever shows the deck draws it anew.</summary>
public readonly struct RefreshDeckEvent;

/// <summary>Another deck is the current one.</summary>
public readonly struct ChangeDeckEvent;

public readonly record struct SwapHero(int oldHeroId, int newHeroId);

/// <summary>The player looks at a card.</summary>
public readonly record struct CardInfoPopupData(int CardId);

/// <summary>The shop sold copies of a card.</summary>
public readonly record struct ItemCardTroopPurchasedEvent(int cardId, int cardQuantities);

/// <summary>The server is asked to upgrade a card.</summary>
public readonly record struct RequestUpgradeCardData(int cardId);

public readonly record struct ServerResponseUpgradeCardData(InventoryCard cardData);
