namespace Quarvel.Client.Kit;

/// What a template lets happen, in its order. A failure stops the rest and reaches the caller.
public sealed class OrderedEventDispatcher
{
    public List<Action?> Listeners { get; set; } = [];

    public int EventsCount => Listeners.Count;

    /// All calls of all events.
    public int FinalListenersCount => Listeners.Sum(call => call?.GetInvocationList().Length ?? 0);

    public void Dispatch()
    {
        for (var i = 0; i < Listeners.Count; i++) Listeners[i]?.Invoke();
    }
}
