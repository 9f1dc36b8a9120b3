namespace Quarvel.Client.Kit;

/// <summary>What a template lets happen, in its order. A failure stops the rest and reaches the caller.</summary>
public sealed class OrderedEventDispatcher
{
    public List<Action?> Listeners { get; set; } = [];

    public int EventsCount => Listeners.Count;

    /// <summary>All calls of all events.</summary>
    public int FinalListenersCount => Listeners.Sum(call => call?.GetInvocationList().Length ?? 0);

    public void Dispatch()
    {
        for (var i = 0; i < Listeners.Count; i++) Listeners[i]?.Invoke();
    }
}
