namespace Quarvel.Client.Social;

/// <summary>A reward on the player's road.</summary>
public enum RewardStatus
{
    CanCollect,
    Collected,
    CanCollectQueue,
    CannotCollectYet,
}

/// <summary>The pack for coming back each day.</summary>
public sealed class DailyRewardLocalData
{
    public int todayIndex;
    public RewardStatus todayStatus = RewardStatus.Collected;

    public void SetCurrentDayData(int dayValue, bool rewardStatus) =>
        (todayIndex, todayStatus) = (dayValue, rewardStatus ? RewardStatus.CanCollect : RewardStatus.Collected);
}
