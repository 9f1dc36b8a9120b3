/*
 * Finds rewards by id in a dictionary and by trophies through scans of the rows as given. Several
 * scans take the first match or its neighbour, so they rely on the ascending order, which nothing
 * here sorts or checks.
 */
namespace Quarvel.Simulation;

/// The trophy road: its rewards in ascending order of trophies.
public sealed class RoadmapRewardSearchHelper(RoadmapRewardConfigData[] dataArray)
{
    private readonly Dictionary<int, RoadmapRewardConfigData> rowsById = dataArray.FirstById(row => row.Id);

    public RoadmapRewardConfigData? GetData(int id) => rowsById.GetValueOrDefault(id);

    public RoadmapRewardConfigData? GetUpcomingReward(int currentTrophy, int upThresholdTrophy = int.MaxValue) =>
        Array.Find(dataArray, row => row.Trophy > currentTrophy && row.Trophy <= upThresholdTrophy);

    /// <summary>
    /// The lower end is left out and the upper one kept, so adjoining ranges share no reward.
    /// </summary>
    public List<RoadmapRewardConfigData> GetListRewardData(int trophyFrom = 0, int trophyTo = int.MaxValue) =>
        [.. dataArray.Where(row => row.Trophy > trophyFrom && row.Trophy <= trophyTo)];

    public int GetNearstRightTrophyCheckpoint(int inputTrophy) =>
        Array.Find(dataArray, row => row.Trophy > inputTrophy)?.Trophy ?? -1;

    /// The checkpoint passed last; −1 when the whole road is behind.
    public int GetNearstLeftTrophyCheckpoint(int inputTrophy)
    {
        var next = Array.FindIndex(dataArray, row => row.Trophy > inputTrophy);
        // With checkpoints 50, 100 and 200, 120 and 100 both give 100, 20 gives 0 and 200 gives
        // -1.
        return next < 0 ? -1 : next == 0 ? 0 : dataArray[next - 1].Trophy;
    }

    public int GetHighestTrophyCheckPoint() => dataArray.Length == 0 ? 0 : dataArray[^1].Trophy;

    /// <summary>
    /// Both ends count here, unlike in GetListRewardData, so a reward exactly on the lower
    /// threshold is found too; the top arena gets false.
    /// </summary>
    public bool IsArenaHasRewardTimeLine(int arenaID, int previousUpThresHoldTrophy, int upThresHoldTrophy, int currentMaxArena) =>
        arenaID != currentMaxArena
        && Array.Exists(dataArray, row => row.Trophy >= previousUpThresHoldTrophy && row.Trophy <= upThresHoldTrophy);
}
