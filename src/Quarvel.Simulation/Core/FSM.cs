namespace Quarvel.Simulation;

/// A small state machine. The caller sets states, fires triggers and processes it once a tick.
public class FSM<TState, TTrigger>
    where TState : struct, Enum
    where TTrigger : struct, Enum
{
    private readonly string name;
    private readonly Dictionary<(TState From, TTrigger Trigger), TState> transitions = [];
    private readonly List<FSMStateBehaviour<TState, TTrigger>> behaviours = new(8);
    private FSMStateBehaviour<TState, TTrigger>? current;
    private bool canConfigure = true;
    private TState currentState;

    // The time at which the current state started; below 0 until its first tick.
    private float stateStart = -1;

    public FSM(string name) => this.name = name;

    public Action<string>? DebugLogHandler { get; set; }

    public int Count => behaviours.Count;

    public TState PreviousState { get; private set; }

    public TState CurrentState
    {
        get => currentState;
        set => ChangeState(value);
    }

    public FSMStateBehaviour<TState, TTrigger> Add(TState state)
    {
        if (Find(state) is not null)
            throw new ArgumentException($"The state {state} was already added.");
        var behaviour = new FSMStateBehaviour<TState, TTrigger>(state);
        behaviours.Add(behaviour);
        return behaviour;
    }

    public FSM<TState, TTrigger> AddTransition(TState from, TTrigger trigger, TState to)
    {
        if (!canConfigure)
            throw new InvalidOperationException("\"Tr\" cannot be called after \"Fire()\" or \"State\" are called.");
        if (!transitions.TryAdd((from, trigger), to))
            throw new InvalidOperationException($"A transition is already defined for state {from} and trigger {trigger}");
        return this;
    }

    /// A trigger without a transition from the current state does nothing.
    public void Fire(TTrigger trigger)
    {
        if (!transitions.TryGetValue((currentState, trigger), out var next))
            return;
        canConfigure = false;
        ChangeState(next);
    }

    public void Process(float time)
    {
        if (stateStart < 0)
            stateStart = time;
        if (current is null)
            return;

        var progress = current.Duration is { } duration ? Math.Clamp((time - stateStart) / duration, 0, 1) : 0;
        current.Trigger(new FSMStateData<TState, TTrigger>(this, current, currentState, time - stateStart, time, progress));

        // A callback may have changed the state: the new one decides where to go.
        if (progress < 1 || current.NextStateSelector is not { } selector)
            return;
        ChangeState(selector());
        stateStart = time;
    }

    public void Next()
    {
        if (current?.NextStateSelector is not { } selector)
            throw new InvalidOperationException($"[FSM {name}] : Can't call 'Next' on current behaviour.");
        ChangeState(selector());
    }

    public FSMSnapshot<TState> SaveSnapshot() => new(stateStart, currentState);

    public void RestoreSnapshot(FSMSnapshot<TState> snapshot)
    {
        ChangeState(snapshot.CurrentState);
        stateStart = snapshot.StateAge;
    }

    private void ChangeState(TState value)
    {
        DebugLogHandler?.Invoke($"[FSM {name}] : Changing state from {currentState} to {value}");
        if (Find(value) is not { } next || next == current)
            return;
        if (current is not null)
        {
            PreviousState = currentState;
            current.TriggerLeave();
        }
        stateStart = -1;
        current = next;
        currentState = value;
        next.TriggerEnter();
    }

    private FSMStateBehaviour<TState, TTrigger>? Find(TState state)
    {
        foreach (var behaviour in behaviours)
            if (EqualityComparer<TState>.Default.Equals(behaviour.State, state))
                return behaviour;
        return null;
    }
}
