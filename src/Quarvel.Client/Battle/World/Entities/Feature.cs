namespace Quarvel.Client.Battle;

/// A list of systems that run in the order in which they were added, and itself a system.
public class Feature : IInitializeSystem, IExecuteSystem, ICleanupSystem, ITearDownSystem
{
    private readonly List<ISystem> _members = [];

    public Feature Add(ISystem system)
    {
        _members.Add(system);
        return this;
    }

    public void Initialize()
    {
        foreach (var member in _members) (member as IInitializeSystem)?.Initialize();
    }

    public void Execute()
    {
        foreach (var member in _members) (member as IExecuteSystem)?.Execute();
    }

    public void Cleanup()
    {
        foreach (var member in _members) (member as ICleanupSystem)?.Cleanup();
    }

    /// One failing step must not leave the others' subscriptions behind for the next battle.
    public void TearDown()
    {
        List<Exception> failures = [];
        foreach (var member in _members)
        {
            try { (member as ITearDownSystem)?.TearDown(); }
            catch (Exception failure) { failures.Add(failure); }
        }
        if (failures.Count > 0) throw new AggregateException(failures);
    }

    public void DeactivateReactiveSystems()
    {
        foreach (var member in _members)
        {
            (member as IReactiveSystem)?.Deactivate();
            (member as Feature)?.DeactivateReactiveSystems();
        }
    }
}
