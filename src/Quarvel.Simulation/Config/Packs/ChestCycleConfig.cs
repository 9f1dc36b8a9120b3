namespace Quarvel.Simulation;

public sealed class ChestCycleConfig : ConfigSheet<ChestCycleConfigData>;

/// The packs that won battles give, one after the other, round and round.
public sealed class ChestCycleConfigData
{
    public int Id { get; set; }
    public int Packid { get; set; }
}
