using Quarvel.Client.App;

namespace Quarvel.Client.Lobby;

/// Where things lie along the road: each arena's picture, and after it its steps.
public sealed partial class RoadmapLocalData
{
    public static RoadmapLocalData Now => Engine.Run.Get<RoadmapLocalData>();

    public List<ArenaTabData> listArenaTabData = [];
    public List<int> listRewardPerArena = [];
    public float arenaTabHeight = 1280;
    public float rewardItemHeight = 256;
    public float rewardItemSpace = 50;

    /// Where the mark of the player's trophies is.
    public int currnetTrophyPos;

    /// The arena in which the next step to claim lies; behind all steps, the last one.
    public int GetCanCollectRewardArena() =>
        listArenaTabData.Find(tab => tab.listRewardData.Exists(step => step.Id == gotRewardCheckPoint + 1))?.arena ?? listArenaTabData.Count;

    public void InitListRewardPerArena()
    {
        if (listRewardPerArena.Count == 0) listRewardPerArena.AddRange(listArenaTabData.Select(tab => tab.listRewardData.Count));
    }

    public int CalculateMoveToCurrentTrophy() => currnetTrophyPos;

    public int CalculateMoveToReward()
    {
        if (!isHasCanCollectReward) return currnetTrophyPos;
        var arena = GetCanCollectRewardArena();
        return (int)(rewardItemHeight * 0.5f + arenaTabHeight * arena + rewardItemHeight * gotRewardCheckPoint + rewardItemSpace * (arena + gotRewardCheckPoint - 1));
    }

    public int CalculateMoveToArena() => (int)HeightBefore(Player.Me.Arena, true);

    /// A player in the first arena sees the others without their steps.
    public int CalculateMoveToArenaBeforeReward() => (int)HeightBefore(GetCanCollectRewardArena(), Player.Me.Arena != 1);

    private float HeightBefore(int arena, bool withSteps)
    {
        InitListRewardPerArena();
        return listRewardPerArena.Take(arena - 1).Sum(steps =>
            arenaTabHeight + (withSteps ? rewardItemHeight * steps + rewardItemSpace * (steps + 1) : 0));
    }
}
