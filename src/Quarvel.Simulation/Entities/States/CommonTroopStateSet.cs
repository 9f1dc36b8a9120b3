/*
 * Supplies a state for each of the seven cases that Create can ask for, so an ordinary troop can
 * follow the whole transition table. Other sets, such as the tower's, derive from it and replace
 * single states.
 */
namespace Quarvel.Simulation;

public class CommonTroopStateSet(BaseGameEntity entity, BattleSimulator battleSimulator)
    : BaseStateMachineSet(entity, battleSimulator)
{
    /// <summary>
    /// Makes a new object at each call: states hold the timers and counters of one unit and must
    /// not be shared.
    /// </summary>
    public override GameEntityBaseState? CreateDeployState() => new TroopDeployState(battleSimulator, seflEntity);
    public override GameEntityBaseState? CreateEngageState() => new TroopEngageState(battleSimulator, seflEntity);
    public override GameEntityBaseState? CreateApproachingEnemyState() => new TroopChaseEnemyState(battleSimulator, seflEntity);
    public override GameEntityBaseState? CreateAttackState() => new TroopAttackState(battleSimulator, seflEntity);
    public override GameEntityBaseState? CreateUnderControlledState() => new TroopUnderHardCc(battleSimulator, seflEntity);
    public override GameEntityBaseState? CreateRetreatState() => new TroopRetreatState(battleSimulator, seflEntity);
    public override GameEntityBaseState? CreateDeadState() => new TroopDeathState(battleSimulator, seflEntity);
}
