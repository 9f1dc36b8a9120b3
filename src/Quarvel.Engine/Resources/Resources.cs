using System.Collections.Concurrent;

namespace Quarvel.Engine;

/// Pictures, sounds, texts and data by path. Each is made once, by whoever registered for the beginning of its path, and then kept.
public static class Resources
{
    private static readonly PerRun<Shelf> Own = new(() => new());

    /// Pictures are large while they are made: only so many at once.
    private static readonly SemaphoreSlim Painters = new(Math.Max(2, Environment.ProcessorCount / 4));

    private static List<Action> Arriving => Own.Value.Arriving;

    /// `make`: Gets the whole path and gives null for what it doesn't have. A worker may call it.
    public static void Register<T>(string start, Func<string, T?> make) where T : class
    {
        var makers = Own.Value.Makers;
        lock (makers)
        {
            makers.RemoveAll(m => m.Type == typeof(T) && m.Start == start);
            makers.Add((typeof(T), start, make));
            makers.Sort((a, b) => b.Start.Length - a.Start.Length);
        }
        Forget(start);
    }

    /// Null when nobody has it. That is an error if somebody makes such things: the path is misspelt.
    public static T? Load<T>(string path) where T : class
    {
        var (own, found) = (Own.Value, Find<T>(path));
        if (found is null && own.FindMakers(typeof(T), path).Length > 0 && own.Missing.TryAdd((typeof(T), path), true)) Log.Error($"There is no {typeof(T).Name} {path}.");
        return found;
    }

    /// For what may be missing: paths that others wrote, or one of several places to look.
    public static T? Find<T>(string path) where T : class => Own.Value.Find<T>(path);

    /// Has a worker make it. What is there, or what nobody can make, is done at once.
    public static Loading<T> LoadInBackground<T>(string path) where T : class
    {
        var own = Own.Value;
        var isKnown = own.Kept.TryGetValue((typeof(T), path), out var kept) ? kept.IsValueCreated && TexturesOf(kept.Value).All(texture => texture.IsPainted) : own.FindMakers(typeof(T), path).Length == 0;
        var loading = new Loading<T>(path, isKnown ? WhenPainted(own.Find<T>(path)) : Task.Run(() => Make<T>(own, path)));
        loading.Arrive();
        return loading;
    }

    /// Lets go of all that begins like this; it is made anew when somebody asks again.
    public static void Forget(string start)
    {
        var kept = Own.Value.Kept;
        foreach (var key in kept.Keys)
            if (key.Path.StartsWith(start, StringComparison.Ordinal)) kept.TryRemove(key, out _);
    }

    /// Takes from the graphics device what nobody saw for so many seconds, and tells what that was. It is painted anew when somebody looks again, or before that by `Wake`.
    public static IReadOnlyList<string> Rest(Func<string, bool> mayRest, float unseen) =>
        [.. Own.Value.Kept.Where(kept => kept.Value.IsValueCreated && mayRest(kept.Key.Path) && TexturesOf(kept.Value.Value).Count(texture => texture.Rest(unseen)) > 0).Select(kept => kept.Key.Path)];

    /// Brings back sprites that rest, one after the other: buttons and icons before whole valleys.
    public static void Wake(IEnumerable<string> resting)
    {
        var waking = resting.Select(Find<Sprite>).OfType<Sprite>().Select(sprite => sprite.Texture).OrderBy(texture => texture.Width * texture.Height).ToArray();
        if (waking.Length > 0) Task.Run(async () =>
        {
            foreach (var texture in waking)
            {
                await texture.Painting.ConfigureAwait(false);
                texture.Prepare();
            }
        });
    }

    internal static void Forget<T>(string path)
    {
        if (!Own.Value.Kept.TryRemove((typeof(T), path), out var kept) || !kept.IsValueCreated) return;
        foreach (var texture in TexturesOf(kept.Value)) texture.DropShape();
    }

    /// Tells of what the workers finished.
    internal static void Run()
    {
        if (Arriving.Count == 0) return;
        var arriving = Arriving.ToArray();
        Arriving.Clear();
        foreach (var arrive in arriving) arrive();
    }

    internal static void ArriveLater(Action arrive) => Arriving.Add(arrive);

    private static async Task<T?> Make<T>(Shelf own, string path) where T : class
    {
        if (typeof(T) != typeof(Sprite) && typeof(T) != typeof(FigureSheet)) return own.Find<T>(path);
        await Painters.WaitAsync().ConfigureAwait(false);
        try
        {
            await Uploads.Room().ConfigureAwait(false);
            return await WhenPainted(own.Find<T>(path)).ConfigureAwait(false);
        }
        finally { Painters.Release(); }
    }

    private static async Task<T?> WhenPainted<T>(T? made) where T : class
    {
        foreach (var texture in TexturesOf(made))
        {
            await texture.Painting.ConfigureAwait(false);
            texture.Prepare();
        }
        return made;
    }

    private static IEnumerable<Texture> TexturesOf(object? made) => made switch
    {
        Sprite sprite => [sprite.Texture],
        FigureSheet sheet => sheet.Frames.Select(frame => frame.Texture).Distinct(),
        _ => [],
    };

    /// Workers keep to the one that they were sent from.
    private sealed class Shelf
    {
        public readonly List<(Type Type, string Start, Func<string, object?> Make)> Makers = [];
        public readonly ConcurrentDictionary<(Type Type, string Path), Lazy<object?>> Kept = [];
        public readonly ConcurrentDictionary<(Type Type, string Path), bool> Missing = [];
        public readonly List<Action> Arriving = [];

        public T? Find<T>(string path) where T : class
        {
            var key = (typeof(T), path);
            var found = Kept.GetOrAdd(key, k => new(() => Make(k.Type, k.Path))).Value;
            // Somebody may register for it later.
            if (found is null) Kept.TryRemove(key, out _);
            return (T?)found;
        }

        private object? Make(Type type, string path)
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

        public Func<string, object?>[] FindMakers(Type type, string path)
        {
            lock (Makers) return [.. Makers.Where(m => m.Type == type && path.StartsWith(m.Start, StringComparison.Ordinal)).Select(m => m.Make)];
        }
    }
}
