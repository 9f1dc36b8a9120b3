namespace Quarvel.Protocol;

public enum DailyDealItemType
{
    Card,
    CardPack,
    Gold,
    Gem,
}

/// One of today's deals.
public sealed class DailyDealData
{
    public int slotId { get; set; }
    public int priceInGold { get; set; }
    public DailyDealItemType dealType { get; set; }
    public int quantity { get; set; }
    public int bonusQuantity { get; set; }
    public bool isItemCollected { get; set; }
    public int contentId { get; set; }

    /// Equal for two deals of the same thing, whatever their price.
    public override int GetHashCode() => ((int)dealType * 397) ^ contentId;

    public override bool Equals(object? obj) => obj is DailyDealData other && other.dealType == dealType && other.contentId == contentId;

    /// The same thing, as much of it, at the same price.
    public bool IsSameAs(DailyDealData? other) => Equals(other) && (other!.quantity, other.priceInGold) == (quantity, priceInGold);

    public override string ToString() =>
        $"DailyDealData: \n--slotId: {slotId}\n--priceInGold: {priceInGold}\n--offerItemType: {dealType}\n--quantity: {quantity}"
        + $"\n--Bonus quantity: {bonusQuantity}\n--isItemCollected: {isItemCollected}\n--contentId: {contentId}\n--HashCode: {GetHashCode()}";
}
