namespace Quarvel.Simulation;

/// Calls the handlers of exactly the published type, at once, in the order in which they subscribed.
public sealed class EventBus : IEventService
{
    private const int MaxNestedPublishes = 5;

    private readonly Dictionary<Type, Delegate?> handlers = [];
    private int publishesInProgress;

    public void Subscribe<T>(Action<T> handler) =>
        handlers[typeof(T)] = Delegate.Combine(handlers.GetValueOrDefault(typeof(T)), handler);

    public void Unsubscribe<T>(Action<T> handler, bool keepEvent = false)
    {
        if (!handlers.TryGetValue(typeof(T), out var all))
            return;
        var rest = Delegate.Remove(all, handler);
        if (rest is null && !keepEvent)
            handlers.Remove(typeof(T));
        else
            handlers[typeof(T)] = rest;
    }

    public void UnsubscribeAll<T>(bool keepEvent = false)
    {
        if (!keepEvent)
            handlers.Remove(typeof(T));
        else if (handlers.ContainsKey(typeof(T)))
            handlers[typeof(T)] = null;
    }

    public void UnsubscribeAndClearAllEvents() => handlers.Clear();

    public void Publish<T>(T eventMessage)
    {
        if (publishesInProgress >= MaxNestedPublishes || !handlers.TryGetValue(typeof(T), out var all) || all is null)
            return;
        publishesInProgress++;
        try
        {
            ((Action<T>)all)(eventMessage);
        }
        finally
        {
            publishesInProgress--;
        }
    }
}
