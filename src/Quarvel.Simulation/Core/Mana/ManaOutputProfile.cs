namespace Quarvel.Simulation;

/// One mana phase of a battle; later phases pay faster.
public class ManaOutputProfile
{
    public int phaseId { get; set; }
    public float manaOutputDelay { get; set; }
    public int manaMultiplier { get; set; }
    public int maxMana { get; set; }
    public int startPhaseInSec { get; set; }
    public int nextStartPhaseTime { get; set; }

    public override string ToString() => $"PhaseId: {phaseId}, maxMana {maxMana}";
}
