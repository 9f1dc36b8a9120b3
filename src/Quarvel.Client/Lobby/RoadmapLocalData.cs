using Quarvel.Client.App;
using Quarvel.Client.Social;

namespace Quarvel.Client.Lobby;

/// How far the player came on the trophy road. He climbs with the most trophies he ever had, and takes the steps in order.
public sealed partial class RoadmapLocalData
{
    public int lastTrophyMax;
    public int currentTrophyMax;

    /// The last claimed step; 0 before the first.
    public int gotRewardCheckPoint;

    public List<RewardItemStatus> listRewardItemStatus = [];
    public bool isHasCanCollectReward;

    private static RoadmapRewardSearchHelper Road => GameSingleton.Instance.GameConfigManager.roadmapRewardSearchHelper;

    public void Init(int currentTrophyMax, int currentGotRewardCheckPoint)
    {
        lastTrophyMax = this.currentTrophyMax = currentTrophyMax;
        gotRewardCheckPoint = currentGotRewardCheckPoint;
    }

    public void OnUserMaxTrophyChanged(int newValue) => (lastTrophyMax, currentTrophyMax) = (currentTrophyMax, newValue);

    /// True once for each climb past a step that was not claimed, while the player still has the trophies for it.
    public bool IsReachedNewRewardCheckPoint()
    {
        var next = Road.GetNearstRightTrophyCheckpoint(lastTrophyMax);
        var claimed = Road.GetData(gotRewardCheckPoint)?.Trophy ?? 0;
        if (next < 0 || currentTrophyMax < next || next <= claimed || Player.Me.trophy < next) return false;
        lastTrophyMax = currentTrophyMax;
        return true;
    }

    public RewardStatus CheckRewardStatus(int id, int trophy)
    {
        if (id <= gotRewardCheckPoint) return RewardStatus.Collected;
        if (currentTrophyMax < trophy) return RewardStatus.CannotCollectYet;
        if (id > gotRewardCheckPoint + 1) return RewardStatus.CanCollectQueue;
        isHasCanCollectReward = true;
        return RewardStatus.CanCollect;
    }

    public void InitListRewardItemStatus()
    {
        isHasCanCollectReward = false;
        listRewardItemStatus = [.. listArenaTabData.SelectMany(tab =>
            tab.listRewardData.Select(step => new RewardItemStatus(step.Id, CheckRewardStatus(step.Id, step.Trophy), tab.arenaID)))];
    }
}
