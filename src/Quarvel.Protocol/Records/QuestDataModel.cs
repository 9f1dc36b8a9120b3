/*
 * Describes a player's quest with its progress, state and reward, and defines how quests are
 * sorted and when two count as the same. Sorting goes by state and progress, while equality goes
 * by id and progress.
 */
using Quarvel.Simulation;

namespace Quarvel.Protocol;

public enum QuestState
{
    Doing,
    Complete,
    ClaimReward,
}

public sealed class QuestRewardData
{
    public RewardType rewardType { get; set; }
    public int rewardId { get; set; }
    public int rewardQuantity { get; set; }

    public override string ToString() => $"Quest reward:Type {rewardType}, id: {rewardId}, quantity: {rewardQuantity}";
}

/// A quest that a player works on.
public sealed class QuestDataModel : IComparable<QuestDataModel>
{
    public int Id { get; set; }
    public int progress { get; set; }
    public QuestState status { get; set; }
    public QuestRewardData? rewardData { get; set; }
    public bool isLocked { get; set; }
    public bool isShowBuyButton { get; set; }
    public long StartEpochTime { get; set; }
    public long EndEpochTime { get; set; }

    /// Finished quests first, then those that are nearly done, then those whose reward was taken.
    public int CompareTo(QuestDataModel? other)
    {
        if (other == null)
            return 1;
        var order = Rank(status).CompareTo(Rank(other.status));
        // Swapped operands put the higher progress first, 7 before 3. Quests that are both
        // complete or both claimed tie at 0, even with different ids.
        return order == 0 && status == QuestState.Doing ? other.progress.CompareTo(progress) : order;
    }

    /// <summary>
    /// Needed because the enum's own numbers would put Doing first.
    /// </summary>
    private static int Rank(QuestState status) => status switch
    {
        QuestState.Complete => 0,
        QuestState.ClaimReward => 2,
        _ => 1,
    };

    public override bool Equals(object? obj) => obj is QuestDataModel other && other.Id == Id && other.progress == progress;

    /// <summary>
    /// Progress is part of the hash, so it must not change while the quest is a key in a hash
    /// table.
    /// </summary>
    public override int GetHashCode() => progress + Id * 31 + 16337;

    public override string ToString() =>
        $"QuestId: {Id}, CurrentProgress {progress}, QuestState {status}\nReward :{rewardData}\nEndEpochTime : {EndEpochTime}";
}
