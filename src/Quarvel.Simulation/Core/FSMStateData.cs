namespace Quarvel.Simulation;

/// What a state learns at each tick.
public readonly record struct FSMStateData<TState, TTrigger>(
    FSM<TState, TTrigger> Machine,
    FSMStateBehaviour<TState, TTrigger> Behaviour,
    TState State,
    float StateTime,
    float AbsoluteTime,
    float StateProgress)
    where TState : struct, Enum
    where TTrigger : struct, Enum
{
    public void Next() => Machine.Next();
}

public readonly record struct FSMSnapshot<TState>(float StateAge, TState CurrentState);
