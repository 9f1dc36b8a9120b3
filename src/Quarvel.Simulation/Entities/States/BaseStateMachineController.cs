namespace Quarvel.Simulation;

public abstract class BaseStateMachineController
{
    private static readonly Dictionary<(CharacterState From, CharacterTrigger Trigger), CharacterState> transitions = new()
    {
        [(CharacterState.Deploy, CharacterTrigger.TEngage)] = CharacterState.Enagage,
        [(CharacterState.Deploy, CharacterTrigger.TDead)] = CharacterState.Dead,

        [(CharacterState.Enagage, CharacterTrigger.TChaseEnemey)] = CharacterState.ApproachingEnemy,
        [(CharacterState.Enagage, CharacterTrigger.TAttack)] = CharacterState.Attack,
        [(CharacterState.Enagage, CharacterTrigger.TGetHardCC)] = CharacterState.UnderControlled,
        [(CharacterState.Enagage, CharacterTrigger.TRetreat)] = CharacterState.Retreat,
        [(CharacterState.Enagage, CharacterTrigger.TDead)] = CharacterState.Dead,

        [(CharacterState.ApproachingEnemy, CharacterTrigger.TEngage)] = CharacterState.Enagage,
        [(CharacterState.ApproachingEnemy, CharacterTrigger.TAttack)] = CharacterState.Attack,
        [(CharacterState.ApproachingEnemy, CharacterTrigger.TGetHardCC)] = CharacterState.UnderControlled,
        [(CharacterState.ApproachingEnemy, CharacterTrigger.TRetreat)] = CharacterState.Retreat,
        [(CharacterState.ApproachingEnemy, CharacterTrigger.TDead)] = CharacterState.Dead,

        [(CharacterState.Attack, CharacterTrigger.TEngage)] = CharacterState.Enagage,
        [(CharacterState.Attack, CharacterTrigger.TChaseEnemey)] = CharacterState.ApproachingEnemy,
        [(CharacterState.Attack, CharacterTrigger.TGetHardCC)] = CharacterState.UnderControlled,
        [(CharacterState.Attack, CharacterTrigger.TRetreat)] = CharacterState.Retreat,
        [(CharacterState.Attack, CharacterTrigger.TDead)] = CharacterState.Dead,

        [(CharacterState.UnderControlled, CharacterTrigger.TEngage)] = CharacterState.Enagage,
        [(CharacterState.UnderControlled, CharacterTrigger.TRetreat)] = CharacterState.Retreat,
        [(CharacterState.UnderControlled, CharacterTrigger.TDead)] = CharacterState.Dead,

        [(CharacterState.Retreat, CharacterTrigger.TEngage)] = CharacterState.Enagage,
        [(CharacterState.Retreat, CharacterTrigger.TGetHardCC)] = CharacterState.UnderControlled,
        [(CharacterState.Retreat, CharacterTrigger.TDead)] = CharacterState.Dead,
    };

    protected readonly FSM<CharacterState, CharacterTrigger> machine;
    protected readonly BaseGameEntity selfEntity;
    protected readonly BattleSimulator battleSimulator;

    protected BaseStateMachineController(BaseGameEntity selfEntity, BattleSimulator battleSimulator)
    {
        this.selfEntity = selfEntity;
        this.battleSimulator = battleSimulator;
        machine = new FSM<CharacterState, CharacterTrigger>($"FSM {selfEntity.EntityId}", transitions);

        var set = GetStateMachineSet();
        Add(CharacterState.Deploy, set.CreateDeployState());
        Add(CharacterState.Enagage, set.CreateEngageState());
        Add(CharacterState.ApproachingEnemy, set.CreateApproachingEnemyState());
        Add(CharacterState.Attack, set.CreateAttackState());
        Add(CharacterState.Retreat, set.CreateRetreatState());
        Add(CharacterState.UnderControlled, set.CreateUnderControlledState());
        Add(CharacterState.Dead, set.CreateDeadState());
    }

    /// Called from the constructor: the set may only use the unit and the simulator.
    protected abstract BaseStateMachineSet GetStateMachineSet();

    public CharacterState GetCurrentState() => machine.CurrentState;

    public CharacterState GetPreviousState() => machine.PreviousState;

    public void SetState(CharacterState state) => machine.CurrentState = state;

    public void Process(float dt) => machine.Process(dt);

    private void Add(CharacterState name, GameEntityBaseState? state)
    {
        if (state is not null)
            machine.Add(name).OnEnter(state.OnEnter).OnLeave(state.OnExit).Calls(state.Process);
    }
}
