namespace Quarvel.Engine;

/// Tells a message to all who subscribed to exactly its type, at once and in the order in which they came.
/// There are hundreds of types, and whatever is generic here is compiled for each while somebody plays.
public static class MessageBus
{
    private static readonly PerRun<Dictionary<Type, Listener[]>> Own = new(() => []);

    /// Who subscribes while a message is told hears the next one; who leaves hears nothing more.
    public static IDisposable Subscribe<T>(Action<T> hear) => new Listener(Own.Value, typeof(T), hear);

    public static void Publish<T>(T message)
    {
        foreach (var listener in Own.Value.GetValueOrDefault(typeof(T), []))
        {
            if (listener.HasLeft) continue;
            try { ((Action<T>)listener.Hear)(message); }
            catch (Exception failure) { listener.Report(failure); }
        }
    }

    /// The lists are replaced, never changed: whoever is walking one is not disturbed.
    private sealed class Listener : IDisposable
    {
        private readonly Dictionary<Type, Listener[]> _all;
        private readonly Type _type;

        public Listener(Dictionary<Type, Listener[]> all, Type type, Delegate hear)
        {
            (_all, _type, Hear) = (all, type, hear);
            all[type] = [.. all.GetValueOrDefault(type, []), this];
        }

        public Delegate Hear { get; }
        public bool HasLeft { get; private set; }

        public void Report(Exception failure) => Log.Error($"A listener to {_type.Name}", failure);

        public void Dispose()
        {
            if (HasLeft) return;
            HasLeft = true;
            _all[_type] = [.. _all[_type].Where(l => l != this)];
        }
    }
}
