using Quarvel.Simulation;

namespace Quarvel.Protocol;

/// The giant's quest of the casual modes.
public sealed class UserCasualModeData
{
    public ushort RewardProgress { get; set; }

    /// Ticks in universal time.
    public long StartTimeQuest { get; set; }

    public List<RewardPerModeData> RewardPerModeDatas { get; set; } = [];
    public int ClaimRewardCount { get; set; }

    /// 0 until its reward is claimed.
    public int RewardState { get; set; }
}

/// Rewards that a mode still gives in the running quest.
public sealed class RewardPerModeData
{
    public GameplayMode Mode { get; set; }
    public ushort RemainReward { get; set; }
}
