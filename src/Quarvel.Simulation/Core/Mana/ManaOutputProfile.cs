/*
 * Holds the mana settings of one phase and builds the whole list from the constants. ListPhases
 * takes the index in Manaoutput as phaseId and reads the other tables at the same index, so each
 * of them needs at least as many entries.
 */
namespace Quarvel.Simulation;

/// One mana phase of a battle; later phases pay faster.
public class ManaOutputProfile
{
    private const int NoNextPhase = 999999999;

    public int phaseId { get; set; }
    public float manaOutputDelay { get; set; }
    public int manaMultiplier { get; set; }
    public int maxMana { get; set; }
    public int startPhaseInSec { get; set; }
    /// <summary>
    /// With phase starts 0, 120 and 180 the first phase gets 120 here, and the last gets
    /// NoNextPhase, a time later than the others.
    /// </summary>
    public int nextStartPhaseTime { get; set; }

    /// All phases of a battle, as the constants tell them.
    public static ManaOutputProfile[] ListPhases(ConstantSearchValueHelper constants) =>
    [
        .. constants.Manaoutput.Select((_, phase) => new ManaOutputProfile
        {
            phaseId = phase,
            manaOutputDelay = constants.Manaoutputdelay[phase],
            manaMultiplier = constants.Manamultiplier[phase],
            maxMana = constants.Maxmana[phase],
            startPhaseInSec = constants.Gamephasestarttime[phase],
            nextStartPhaseTime = phase + 1 < constants.Manaoutput.Length ? constants.Gamephasestarttime[phase + 1] : NoNextPhase,
        }),
    ];

    public override string ToString() => $"PhaseId: {phaseId}, maxMana {maxMana}";
}
