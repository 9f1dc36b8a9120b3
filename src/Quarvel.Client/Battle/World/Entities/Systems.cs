namespace Quarvel.Client.Battle;

public interface ISystem;
public interface IInitializeSystem : ISystem { void Initialize(); }
public interface IExecuteSystem : ISystem { void Execute(); }
public interface ICleanupSystem : ISystem { void Cleanup(); }
public interface ITearDownSystem : ISystem { void TearDown(); }

/// Executed only on the entities that changed since its last run.
public abstract class ReactiveSystem<T>(Collector<T> collector) : IReactiveSystem where T : Entity
{
    private readonly List<T> _changed = [];

    /// Asked when the system runs, not when the change happened.
    protected abstract bool Filter(T entity);

    protected abstract void Execute(List<T> entities);

    public void Execute()
    {
        if (collector.Count == 0) return;
        _changed.Clear();
        collector.Take(_changed);
        _changed.RemoveAll(entity => !entity.isEnabled || !Filter(entity));
        if (_changed.Count > 0) Execute(_changed);
    }

    public void Deactivate() => collector.Deactivate();
}

public interface IReactiveSystem : IExecuteSystem
{
    /// Hears no more of changes.
    void Deactivate();
}
