/*
 * Turns a CharacterState into a new state object through one factory method per state. The
 * controller calls Create when a state is first entered and keeps the result for later entries. A
 * null result makes SetState return, so the unit stays where it is.
 */
namespace Quarvel.Simulation;

/// Makes the states of one kind of unit. A unit cannot enter a state that its set does not make.
public abstract class BaseStateMachineSet(BaseGameEntity entity, BattleSimulator battleSimulator)
{
    protected readonly BaseGameEntity seflEntity = entity;
    protected readonly BattleSimulator battleSimulator = battleSimulator;

    /// <summary>
    /// None and undefined numbers give null. A null is not remembered by the controller, so a later
    /// attempt asks again.
    /// </summary>
    public GameEntityBaseState? Create(CharacterState state) => state switch
    {
        CharacterState.Deploy => CreateDeployState(),
        CharacterState.Enagage => CreateEngageState(),
        CharacterState.ApproachingEnemy => CreateApproachingEnemyState(),
        CharacterState.Attack => CreateAttackState(),
        CharacterState.UnderControlled => CreateUnderControlledState(),
        CharacterState.Retreat => CreateRetreatState(),
        CharacterState.Dead => CreateDeadState(),
        _ => null,
    };

    /// <summary>
    /// The defaults make nothing; a subclass overrides those its kind of unit can enter.
    /// </summary>
    public virtual GameEntityBaseState? CreateDeployState() => null;
    public virtual GameEntityBaseState? CreateEngageState() => null;
    public virtual GameEntityBaseState? CreateApproachingEnemyState() => null;
    public virtual GameEntityBaseState? CreateAttackState() => null;
    public virtual GameEntityBaseState? CreateUnderControlledState() => null;
    public virtual GameEntityBaseState? CreateRetreatState() => null;
    public virtual GameEntityBaseState? CreateDeadState() => null;
}
