/*
 * Declares the rows that set a trophy amount by score difference range and by win or loss.
 */
namespace Quarvel.Simulation;

public sealed class TrophyRewardConfig : ConfigSheet<TrophyRewardConfigData>;

public sealed class TrophyRewardConfigData
{
    public int Index { get; set; }
    public int[] Scoredifferencerange { get; set; } = [];
    public bool Iswinning { get; set; }
    public int Trophyreward { get; set; }
}
