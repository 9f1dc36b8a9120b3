using System.Collections.Concurrent;

namespace Quarvel.Engine;

/// <summary>Pictures, sounds, texts and data by path. Each is made once, by whoever registered for the beginning of its path, and then kept.</summary>
public static class Resources
{
    private static readonly List<(Type Type, string Start, Func<string, object?> Make)> Makers = [];
    private static readonly ConcurrentDictionary<(Type Type, string Path), Lazy<object?>> Kept = [];
    private static readonly List<Action> Arriving = [];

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

    /// <summary>It is made already: loading it takes no time.</summary>
    public static bool Has<T>(string path) where T : class => Kept.TryGetValue((typeof(T), path), out var kept) && kept.IsValueCreated;

    /// <summary>Has a worker make it, unless it is there.</summary>
    public static Loading<T> LoadInBackground<T>(string path) where T : class
    {
        var loading = new Loading<T>(path, Task.Run(() => Load<T>(path)));
        Arriving.Add(loading.Arrive);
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

    internal static void Reset() => Arriving.Clear();

    internal static void ArriveLater(Action arrive) => Arriving.Add(arrive);

    private static object? Make(Type type, string path)
    {
        (Type Type, string Start, Func<string, object?> Make)[] makers;
        lock (Makers) makers = [.. Makers];
        foreach (var maker in makers)
        {
            if (maker.Type != type || !path.StartsWith(maker.Start, StringComparison.Ordinal)) continue;
            try
            {
                if (maker.Make(path) is { } made) return made;
            }
            catch (Exception failure) { Log.Error($"{type.Name} {path}", failure); }
        }
        return null;
    }
}
