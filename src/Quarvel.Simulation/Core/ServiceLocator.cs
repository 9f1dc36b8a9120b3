namespace Quarvel.Simulation;

/// The services that rules outside a battle share. A battle with a seed draws from its own.
public sealed class ServiceLocator
{
    private readonly Dictionary<Type, object> services = [];

    private ServiceLocator()
    {
        Register<IRandomService>(new CustomRandomService());
        Register<IEventService>(new EventBus());
    }

    public static ServiceLocator Instance { get; } = new();

    public void Register<T>(T service) where T : notnull => services[typeof(T)] = service;

    public T GetService<T>() => (T)Find<T>();

    /// A new object of the registered class, for a caller that wants one of its own.
    public T CreateNewInstanceOfService<T>() => (T)Activator.CreateInstance(Find<T>().GetType())!;

    private object Find<T>() => services.TryGetValue(typeof(T), out var service)
        ? service
        : throw new ArgumentException($"Type '{typeof(T).Name}' has not been registered.");
}
