/*
 * Finds a video ad reward row by id; the first of duplicates counts, and an unknown id gives null.
 */
namespace Quarvel.Simulation;

public sealed class AdRewardDataSearchHelper(VideoAdRewardConfigData[] dataArray)
{
    private readonly Dictionary<int, VideoAdRewardConfigData> rowsById = dataArray.FirstById(row => row.Id);

    public VideoAdRewardConfigData? GetRewardData(int id) => rowsById.GetValueOrDefault(id);
}
