/*
 * Chooses which view object belongs to a simulation state, one set for troops and one for
 * buildings. The building set answers first and passes the remaining states to the troop set; the
 * state machine's constructor asks for each state once.
 */
namespace Quarvel.Client.Battle;

/// The states of a picture; a state of the simulation without one leaves the picture as it is.
public class TroopViewStateSet(BaseTroopViewController troopView)
{
    protected readonly BaseTroopViewController _troopView = troopView;

    /// <summary>
    /// Three states share the move view's type, but each call makes a new object, so they share no
    /// fields.
    /// </summary>
    public virtual BaseTroopViewState? CreateState(CharacterState state) => state switch
    {
        CharacterState.Deploy => new TroopViewDeployState(_troopView),
        CharacterState.Enagage or CharacterState.ApproachingEnemy or CharacterState.Retreat => new TroopViewMoveState(_troopView),
        CharacterState.Attack => new TroopViewAttackState(_troopView),
        CharacterState.UnderControlled => new TroopViewUnderHardCcState(_troopView),
        _ => null,
    };
}

/// Buildings stand.
public class TowerViewStateMachineSet(BaseTroopViewController troopView) : TroopViewStateSet(troopView)
{
    /// <summary>
    /// Attack and hard control are the same as for troops. Engaging and approaching must be caught
    /// here, or a building would play the run movement.
    /// </summary>
    public override BaseTroopViewState? CreateState(CharacterState state) => state switch
    {
        CharacterState.Deploy => new TowerViewDeployState(_troopView),
        CharacterState.Enagage or CharacterState.ApproachingEnemy => new TowerViewWaitState(_troopView),
        _ => base.CreateState(state),
    };
}
