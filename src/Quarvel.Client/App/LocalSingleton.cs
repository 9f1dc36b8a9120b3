/*
 * Instance gives the registered copy, else one found by GameLoop.Find, else a new one on its own
 * object.
 */
namespace Quarvel.Client.App;

/// One for each scene.
public abstract class LocalSingleton<T> : Component where T : LocalSingleton<T>, new()
{
    private static readonly PerRun<T?> Own = new(() => null);

    public static T Instance => Existing ?? (Own.Value = GameLoop.Find<T>() ?? SceneObject.Create(typeof(T).Name).Add<T>());

    /// The registered copy, without making one.
    public static T? Existing => Own.Value.OrNull();

    protected override void OnCreated()
    {
        // A later copy doesn't displace one that still exists.
        if (!Own.Value.Exists()) Own.Value = (T)this;
    }

    protected override void OnDestroyed() => Own.Value = null;
}
