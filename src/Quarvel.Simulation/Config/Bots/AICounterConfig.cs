namespace Quarvel.Simulation;

public sealed class AICounterConfig : ConfigSheet<AICounterConfigData>;

public sealed class AICounterConfigData
{
    public int Id { get; set; }
    /// The attacker of this row; also the defenders of the column of the same place.
    public int Groupid { get; set; }
    public int[] Countervalues { get; set; } = [];
}
