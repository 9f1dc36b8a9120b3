namespace Quarvel.Simulation;

/// One row a day, in the order of the days.
public sealed class DailyRewardDataSearchHelper(DailyRewardConfigData[] dataArray)
{
    public readonly List<DailyRewardConfigData> listData = [.. dataArray.Distinct()];

    public List<DailyRewardConfigData> GetListData() => listData;
}
