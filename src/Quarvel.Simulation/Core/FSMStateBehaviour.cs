namespace Quarvel.Simulation;

public class FSMStateBehaviour<TState, TTrigger>(TState state)
    where TState : struct, Enum
    where TTrigger : struct, Enum
{
    private Action? enter;
    private Action? leave;
    private Action<FSMStateData<TState, TTrigger>>? process;

    public TState State { get; } = state;
    public float? Duration { get; private set; }
    public Func<TState>? NextStateSelector { get; private set; }

    public FSMStateBehaviour<TState, TTrigger> OnEnter(Action callback)
    {
        enter += callback;
        return this;
    }

    public FSMStateBehaviour<TState, TTrigger> OnLeave(Action callback)
    {
        leave += callback;
        return this;
    }

    public FSMStateBehaviour<TState, TTrigger> Calls(Action<FSMStateData<TState, TTrigger>> callback)
    {
        process += callback;
        return this;
    }

    public FSMStateBehaviour<TState, TTrigger> Expires(float duration)
    {
        Duration = duration;
        return this;
    }

    public FSMStateBehaviour<TState, TTrigger> GoesTo(TState state) => GoesTo(() => state);

    public FSMStateBehaviour<TState, TTrigger> GoesTo(Func<TState> selector)
    {
        NextStateSelector = selector;
        return this;
    }

    public void Trigger(FSMStateData<TState, TTrigger> data) => process?.Invoke(data);
    public void TriggerEnter() => enter?.Invoke();
    public void TriggerLeave() => leave?.Invoke();
}
