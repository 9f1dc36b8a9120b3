namespace Quarvel.Simulation;

public enum DailySpinType
{
    None,
    FreeSpin,
    AdsSpin,
    GemSpin,
}

public sealed class LuckySpinCycleConfig : ConfigSheet<LuckySpinCycleConfigData>;

/// The fields on which the lucky wheel may stop at a step of a player's spins.
public sealed class LuckySpinCycleConfigData
{
    public DailySpinType SPINTYPE { get; set; }
    /// Counted from 1; after the last one the first comes again.
    public int Step { get; set; }
    public int[] Slots { get; set; } = [];
}
