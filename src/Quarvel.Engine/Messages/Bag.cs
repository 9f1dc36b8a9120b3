namespace Quarvel.Engine;

/// Subscriptions and timers that end together.
public sealed class Bag : IDisposable
{
    private List<IDisposable> _things = [];
    private bool _disposed;

    public void Add(IDisposable thing)
    {
        if (_disposed) thing.Dispose();
        else _things.Add(thing);
    }

    /// Ends what it holds; it can be filled again.
    public void Clear()
    {
        var things = _things;
        _things = [];
        foreach (var thing in things) thing.Dispose();
    }

    /// Ends what it holds and whatever is added later.
    public void Dispose()
    {
        _disposed = true;
        Clear();
    }
}

public static class BagExtensions
{
    public static T AddTo<T>(this T thing, Bag bag) where T : IDisposable
    {
        bag.Add(thing);
        return thing;
    }
}
