namespace Quarvel.Client.Cards;

/// The collection as it was last saved.
public sealed class CardLocaData
{
    public List<CardDatabaseItem> CardListData { get; set; } = [];
    public int CurrentDeck { get; set; }
    public List<CardDeckData> CardDeckList { get; set; } = [];
    public bool IsInit { get; set; }
}

/// What the badges of the card tab count.
public sealed class CardManagerNotifiData
{
    public int openCardTabCount { get; set; }
    public List<int> newCardList { get; set; } = [];
}
