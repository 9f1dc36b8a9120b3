/*
 * Lets one group id stand for many cards in position, counter and bonus rows.
 */
namespace Quarvel.Simulation;

public sealed class AITargetGroupConfig : ConfigSheet<AITargetGroupConfigData>;

public sealed class AITargetGroupConfigData
{
    public int Groupid { get; set; }
    public string Note { get; set; } = "";
    public int[] Cardids { get; set; } = [];
}
