/*
 * Declares the daily reward sheet, whose rows each name a pack id.
 */
namespace Quarvel.Simulation;

public sealed class DailyRewardConfig : ConfigSheet<DailyRewardConfigData>;

public sealed class DailyRewardConfigData
{
    public int Id { get; set; }
    public int Packid { get; set; }
}
