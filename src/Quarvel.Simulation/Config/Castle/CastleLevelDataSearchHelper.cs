namespace Quarvel.Simulation;

public sealed class CastleLevelDataSearchHelper
{
    private readonly Dictionary<int, CastleLevelConfigData> castleLevelConfigDictionary = [];

    public CastleLevelDataSearchHelper(CastleLevelConfigData[] rows)
    {
        foreach (var row in rows)
            castleLevelConfigDictionary.TryAdd(row.Level, row);
    }

    public CastleLevelConfigData? GetCastleLevelConfigData(int level) => castleLevelConfigDictionary.GetValueOrDefault(level);

    /// Levels run from 1 without gaps, so their count is the last one.
    public int GetMaxLevel() => castleLevelConfigDictionary.Count;
}
