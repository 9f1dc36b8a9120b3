namespace Quarvel.Protocol;

/// An owned card with its copies toward the next level, or copies that a reward gives.
public sealed class InventoryCard
{
    public short CardId { get; set; }
    public byte Level { get; set; }
    public ushort Numb { get; set; }

    public InventoryCard() { }

    public InventoryCard(short cardId, byte level, ushort numb) => (CardId, Level, Numb) = (cardId, level, numb);
}
