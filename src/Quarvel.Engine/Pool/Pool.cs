using System.Numerics;

namespace Quarvel.Engine;

/// Keeps objects that are not needed now and gives them out again. They are enabled anew at each spawn, but created and started only once.
public static class Pool
{
    private static readonly PerRun<Shelves> Own = new(() => new());

    /// Tells what comes back, before it falls asleep.
    public static event Action<SceneObject>? Recycled { add => Own.Value.Recycled += value; remove => Own.Value.Recycled -= value; }

    /// Under this the free ones sleep, through all scenes.
    private static SceneObject Root
    {
        get
        {
            if (Own.Value.Root is { } root && root.Exists()) return root;
            root = Own.Value.Root = new SceneObject("Pool");
            root.SetActive(false);
            root.Enter().Persist();
            return root;
        }
    }

    /// Null when there is no template of that path.
    public static SceneObject? Spawn(string path, SceneObject? parent = null, Vector3? position = null, Vector3? angles = null)
    {
        var thing = Templates.Find(path) is { } template ? Spawn(template, parent, position, angles) : null;
        if (thing is null && Own.Value.Missing.Add(path)) Log.Error($"There is no template {path}.");
        return thing;
    }

    /// `template`: Always pass the same function, not a new lambda that captures something: the free objects are found by it.
    /// `position`: Under its parent; null for the template's own place.
    public static SceneObject? Spawn(Func<SceneObject?> template, SceneObject? parent = null, Vector3? position = null, Vector3? angles = null)
    {
        if ((TakeFree(template) ?? Make(template)) is not { } thing) return null;
        thing.Pooled!.Begin(thing.Transform);
        if (position is { } at) thing.Transform.LocalPosition = at;
        if (angles is { } turned) thing.Transform.LocalAngles = turned;
        thing.Enter(parent);
        thing.SetActive(true);
        return thing;
    }

    /// Switches it off and takes it from its parent. Harmless for one that is free already; one that never came from here is destroyed.
    public static void Recycle(SceneObject? thing)
    {
        if (!thing.Exists()) return;
        if (thing.Pooled is not { } pooled)
        {
            thing.Destroy();
            return;
        }
        if (pooled.IsFree) return;
        pooled.IsFree = true;
        Own.Value.Recycled?.Invoke(thing);
        thing.SetActive(false);
        thing.SetParent(Root, keepWorldPlace: false);
        Shelf(pooled.Template).Push(thing);
    }

    /// Not if it was recycled and given out again until then.
    public static IDisposable Recycle(SceneObject thing, float seconds)
    {
        var life = thing.Pooled?.Lives;
        return Timers.AfterSeconds(seconds, () =>
        {
            if (thing.Pooled?.Lives == life) Recycle(thing);
        });
    }

    /// Has that many ready, and shows what sleeps.
    public static IReadOnlyCollection<SceneObject> Warm(string path, int count) => Templates.Find(path) is { } template ? Warm(template, count) : [];

    public static IReadOnlyCollection<SceneObject> Warm(Func<SceneObject?> template, int count)
    {
        var shelf = Shelf(template);
        while (shelf.Count < count && Make(template) is { } thing)
        {
            thing.Pooled!.IsFree = true;
            thing.SetActive(false);
            thing.Enter(Root);
            shelf.Push(thing);
        }
        return shelf;
    }

    private static Stack<SceneObject> Shelf(Func<SceneObject?> template) =>
        Own.Value.Free.TryGetValue(template, out var shelf) ? shelf : Own.Value.Free[template] = new();

    private static SceneObject? TakeFree(Func<SceneObject?> template)
    {
        var shelf = Shelf(template);
        while (shelf.TryPop(out var thing))
            if (thing.Exists()) return thing;
        return null;
    }

    private static SceneObject? Make(Func<SceneObject?> template)
    {
        var thing = template();
        if (thing is not null) thing.Pooled = new(template, thing.Transform);
        return thing;
    }

    private sealed class Shelves
    {
        public readonly Dictionary<Func<SceneObject?>, Stack<SceneObject>> Free = [];
        public readonly HashSet<string> Missing = [];
        public SceneObject? Root;
        public Action<SceneObject>? Recycled;
    }
}
