namespace Quarvel.Client.App;

/// One for the whole run: the first copy outlives its scene, later copies go.
public abstract class PersistentSingleton<T> : Component where T : PersistentSingleton<T>, new()
{
    private static readonly PerRun<T?> Own = new(() => null);

    public static T Instance => Existing ?? SceneObject.Create(typeof(T).Name).Add<T>();

    /// The registered copy, without making one.
    public static T? Existing => Own.Value.OrNull();

    protected override void OnCreated()
    {
        if (Own.Value.Exists())
        {
            Owner.Destroy();
            return;
        }
        Own.Value = (T)this;
        if (Owner.Parent is null) Owner.Persist();
    }
}
