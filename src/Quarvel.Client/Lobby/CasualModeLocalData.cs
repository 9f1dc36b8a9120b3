namespace Quarvel.Client.Lobby;

public enum GiantQuestState
{
    InProgress,
    CanCollect,
    Cooldown,
}

/// <summary>The giant's quest of the casual modes.</summary>
public sealed class CasualModeLocalData
{
    public int currentChickenWing;
    public DateTime giantQuestStartTime;
    public GiantQuestState giantQuestState;
    public List<RewardPerModeData> rewardPerModeDatas = [];
    public int claimRewardCount;
    public int rewardState;
}
