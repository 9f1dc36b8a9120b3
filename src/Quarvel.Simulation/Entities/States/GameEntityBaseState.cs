namespace Quarvel.Simulation;

/// What a unit does in one of its states.
public abstract class GameEntityBaseState(BattleSimulator battleSimulator, BaseGameEntity entity)
{
    protected readonly BattleSimulator _battleSimulator = battleSimulator;
    protected readonly BaseGameEntity entity = entity;

    public virtual void OnEnter()
    {
    }

    public virtual void OnExit()
    {
    }

    public virtual void OnUpdate(float dt)
    {
    }
}
