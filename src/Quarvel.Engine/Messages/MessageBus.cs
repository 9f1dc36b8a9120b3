namespace Quarvel.Engine;

/// Tells a message to all who subscribed to exactly its type, at once and in the order in which they came.
public static class MessageBus
{
    /// Who subscribes while a message is told hears the next one; who leaves hears nothing more.
    public static IDisposable Subscribe<T>(Action<T> hear)
    {
        var listener = new Listener<T>(hear);
        Channel<T>.Listeners = [.. Channel<T>.Listeners, listener];
        return listener;
    }

    public static void Publish<T>(T message)
    {
        foreach (var listener in Channel<T>.Listeners) listener.Tell(message);
    }

    private static class Channel<T>
    {
        /// Replaced, never changed: whoever is walking it is not disturbed.
        public static ref Listener<T>[] Listeners => ref Own.Value;

        private static readonly PerRun<Listener<T>[]> Own = new(() => []);
    }

    private sealed class Listener<T>(Action<T> hear) : IDisposable
    {
        private bool _left;

        public void Tell(T message)
        {
            if (_left) return;
            try { hear(message); }
            catch (Exception failure) { Log.Error($"A listener to {typeof(T).Name}", failure); }
        }

        public void Dispose()
        {
            if (_left) return;
            _left = true;
            Channel<T>.Listeners = [.. Channel<T>.Listeners.Where(l => l != this)];
        }
    }
}
