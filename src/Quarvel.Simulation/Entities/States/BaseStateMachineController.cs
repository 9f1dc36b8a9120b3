using static Quarvel.Simulation.CharacterState;

namespace Quarvel.Simulation;

/// A unit's state machine. Battles make thousands of them: they share one table, and a state is made when it is first entered.
public abstract class BaseStateMachineController
{
    // From each state (row) by each trigger: TDeploy, TEngage, TChaseEnemey, TAttack, TGetHardCC, TRetreat, TDead.
    private static readonly CharacterState[][] transitions =
    [
        /* None */             [None, None, None, None, None, None, None],
        /* Deploy */           [None, Enagage, None, None, None, None, Dead],
        /* Enagage */          [None, None, ApproachingEnemy, Attack, UnderControlled, Retreat, Dead],
        /* ApproachingEnemy */ [None, Enagage, None, Attack, UnderControlled, Retreat, Dead],
        /* Attack */           [None, Enagage, ApproachingEnemy, None, UnderControlled, Retreat, Dead],
        /* UnderControlled */  [None, Enagage, None, None, None, Retreat, Dead],
        /* Retreat */          [None, Enagage, None, None, UnderControlled, None, Dead],
        /* Dead */             [None, None, None, None, None, None, None],
    ];

    protected readonly BaseGameEntity selfEntity;
    protected readonly BattleSimulator battleSimulator;
    private readonly GameEntityBaseState?[] states = new GameEntityBaseState?[(int)Dead + 1];
    private readonly BaseStateMachineSet set;
    private GameEntityBaseState? current;
    private CharacterState currentState;
    private CharacterState previousState;

    protected BaseStateMachineController(BaseGameEntity selfEntity, BattleSimulator battleSimulator)
    {
        this.selfEntity = selfEntity;
        this.battleSimulator = battleSimulator;
        set = GetStateMachineSet();
    }

    /// Called from the constructor: the set may only use the unit and the simulator.
    protected abstract BaseStateMachineSet GetStateMachineSet();

    public CharacterState GetCurrentState() => currentState;

    public CharacterState GetPreviousState() => previousState;

    /// Does nothing when the unit is already in that state, or has no such state.
    public void SetState(CharacterState state)
    {
        var next = states[(int)state] ??= set.Create(state);
        if (next is null || next == current)
            return;
        if (current is not null)
        {
            previousState = currentState;
            current.OnExit();
        }
        current = next;
        currentState = state;
        next.OnEnter();
    }

    public void Process(float dt) => current?.OnUpdate(dt);

    protected void Fire(CharacterTrigger trigger)
    {
        if (transitions[(int)currentState][(int)trigger] is not None and var next)
            SetState(next);
    }
}
