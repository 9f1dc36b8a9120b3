namespace Quarvel.Protocol;

public enum CardType
{
    Gold = 0,
    Gem = 1,
    CardUnit = 2,
    Key = 3,

    /// Holds a place and is never shown.
    NULL = 1000,
}

/// One thing out of a card pack.
public sealed class CardFromCardPackData
{
    public CardType cardType { get; set; }
    public int quantity { get; set; }
    public int unitId { get; set; }

    public CardFromCardPackData()
    {
    }

    public CardFromCardPackData(CardType cardType, int quantity, int unitId = 0)
    {
        this.cardType = cardType;
        this.quantity = quantity;
        this.unitId = unitId;
    }

    public override string ToString() => $"Item {cardType}, quantity {quantity} {(cardType == CardType.CardUnit ? "cardId " + unitId : "")}";
}
