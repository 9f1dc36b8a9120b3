/*
 * Describes a reward by its type, content id and amount, with a bonus, arena and slot that are set
 * separately.
 */
namespace Quarvel.Protocol;

/// <summary>
/// RecordJson writes enums as numbers, so moving a member changes the meaning of records already
/// written.
/// </summary>
public enum DailySpinItemType
{
    None,
    Gold1,
    Gold2,
    Gem,
    CommonCard1,
    CommonCard2,
    RareCard,
    EHCard,
    EHLCard,
    CardPack,
}

/// One field of the lucky wheel; screens show other rewards with it, too.
public sealed class SpinReward
{
    public DailySpinItemType itemType { get; set; }
    public int contentId { get; set; }
    public int contentCapacity { get; set; }
    public int bonusQuantities { get; set; }
    public int arena { get; set; }
    public int slotId { get; set; }

    public SpinReward()
    {
    }

    /// <summary>
    /// Bonus, arena and slot stay 0 until the caller sets them.
    /// </summary>
    public SpinReward(DailySpinItemType itemType, int contentId, int contentCapacity)
    {
        this.itemType = itemType;
        this.contentId = contentId;
        this.contentCapacity = contentCapacity;
    }

    public override string ToString() =>
        $"SpinRewardContent Arena {arena}: RewardType: {itemType} \nContentId: {contentId}\nContentCapacity: {contentCapacity}\nBonus: {bonusQuantities}";
}
