/*
 * Ties each simulation state that has a view to a state machine, which calls the view's enter,
 * leave and update methods. The owner sets CurrentState and calls Process.
 */
namespace Quarvel.Client.Battle;

/// Lets a picture follow the states that snapshots tell.
public sealed class TroopViewStateMachineController
{
    private readonly FSM<CharacterState, CharacterTrigger> stateMachine = new("FSM_TroopView");

    public TroopViewStateMachineController(TroopViewStateSet stateSet, CharacterState startState)
    {
        // Views are made once, here, and used again whenever their state returns, so their fields
        // outlive a visit.
        foreach (var state in Enum.GetValues<CharacterState>())
            if (stateSet.CreateState(state) is { } view) stateMachine.Add(state).OnEnter(view.OnEnter).OnLeave(view.OnLeave).Calls(_ => view.OnUpdate());
        stateMachine.CurrentState = startState;
    }

    /// One without a view changes nothing.
    public CharacterState CurrentState { get => stateMachine.CurrentState; set => stateMachine.CurrentState = value; }

    public void Process(float dt) => stateMachine.Process(dt);
}
