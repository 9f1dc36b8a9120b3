namespace Quarvel.Client.Cards;

/// A card that the player owns.
public sealed class CardDatabaseItem
{
    public int CardId { get; set; }
    public int Level { get; set; }
    public int CurrentDupCard { get; set; }
    public bool IsUnlock { get; set; }

    /// The player has not looked at it yet.
    public bool isNewCard { get; set; }

    public CardDatabaseItem() { }

    public CardDatabaseItem(int cardId, int level, int currentDupCard, bool isUnlock) =>
        (CardId, Level, CurrentDupCard, IsUnlock) = (cardId, level, currentDupCard, isUnlock);

    public CardDatabaseItem Copy() => (CardDatabaseItem)MemberwiseClone();
}
