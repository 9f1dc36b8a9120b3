using System.Collections.Concurrent;

namespace Quarvel.Engine;

/// <summary>Pictures, sounds, texts and data by path. Each is made once, by whoever registered for the beginning of its path, and then kept.</summary>
public static class Resources
{
    private static readonly List<(Type Type, string Start, Func<string, object?> Make)> Makers = [];
    private static readonly ConcurrentDictionary<(Type Type, string Path), Lazy<object?>> Kept = [];
    private static readonly PerRun<List<Action>> Awaited = new(() => []);

    private static List<Action> Arriving => Awaited.Value;

    /// <param name="make">Gets the whole path and gives null for what it doesn't have. A worker may call it.</param>
    public static void Register<T>(string start, Func<string, T?> make) where T : class
    {
        lock (Makers)
        {
            Makers.RemoveAll(m => m.Type == typeof(T) && m.Start == start);
            Makers.Add((typeof(T), start, make));
            Makers.Sort((a, b) => b.Start.Length - a.Start.Length);
        }
        Forget(start);
    }

    /// <summary>Null when nobody has it.</summary>
    public static T? Load<T>(string path) where T : class
    {
        var key = (typeof(T), path);
        var found = Kept.GetOrAdd(key, k => new(() => Make(k.Type, k.Path))).Value;
        // Somebody may register for it later.
        if (found is null) Kept.TryRemove(key, out _);
        return (T?)found;
    }

    /// <summary>Has a worker make it. What is there, or what nobody can make, is done at once.</summary>
    public static Loading<T> LoadInBackground<T>(string path) where T : class
    {
        var isKnown = Kept.TryGetValue((typeof(T), path), out var kept) ? kept.IsValueCreated : FindMakers(typeof(T), path).Length == 0;
        var loading = new Loading<T>(path, isKnown ? Task.FromResult(Load<T>(path)) : Task.Run(() => Load<T>(path)));
        loading.Arrive();
        return loading;
    }

    /// <summary>Lets go of all that begins like this; it is made anew when somebody asks again.</summary>
    public static void Forget(string start)
    {
        foreach (var key in Kept.Keys)
            if (key.Path.StartsWith(start, StringComparison.Ordinal)) Kept.TryRemove(key, out _);
    }

    internal static void Forget<T>(string path) => Kept.TryRemove((typeof(T), path), out _);

    /// <summary>Tells of what the workers finished.</summary>
    internal static void Run()
    {
        if (Arriving.Count == 0) return;
        var arriving = Arriving.ToArray();
        Arriving.Clear();
        foreach (var arrive in arriving) arrive();
    }

    internal static void ArriveLater(Action arrive) => Arriving.Add(arrive);

    private static object? Make(Type type, string path)
    {
        foreach (var make in FindMakers(type, path))
        {
            try
            {
                if (make(path) is { } made) return made;
            }
            catch (Exception failure) { Log.Error($"{type.Name} {path}", failure); }
        }
        return null;
    }

    private static Func<string, object?>[] FindMakers(Type type, string path)
    {
        lock (Makers) return [.. Makers.Where(m => m.Type == type && path.StartsWith(m.Start, StringComparison.Ordinal)).Select(m => m.Make)];
    }
}
