namespace Quarvel.Engine;

/// Brings a notice to the components that take it.
internal static class Notices
{
    /// The nearest object, from this one up, with a running component of that kind.
    public static SceneObject? Bearer<T>(this SceneObject? from) where T : class
    {
        for (var at = from; at is not null; at = at.Parent)
            foreach (var component in at.Components)
                if (component is T && component.IsRunning) return at;
        return null;
    }

    /// Tells the nearest bearer and says which it was.
    public static SceneObject? Tell<T, TData>(this SceneObject? from, Action<T, TData> notice, TData data) where T : class
    {
        var bearer = from.Bearer<T>();
        bearer.TellOwn(notice, data);
        return bearer;
    }

    public static void TellOwn<T, TData>(this SceneObject? bearer, Action<T, TData> notice, TData data) where T : class
    {
        if (!bearer.Exists()) return;
        // By index: what is told may add, remove or destroy.
        for (var i = 0; i < bearer.Components.Count; i++)
        {
            if (bearer.Components[i] is not { IsRunning: true } component || component is not T taker) continue;
            try { notice(taker, data); }
            catch (Exception failure) { Log.Error($"{component.GetType().Name} on {bearer.Path}", failure); }
        }
    }
}
