namespace Quarvel.Client.App;

/// <summary>One for the whole run: the first copy outlives its scene, later copies go.</summary>
public abstract class PersistentSingleton<T> : Component where T : PersistentSingleton<T>, new()
{
    private static readonly PerRun<T?> Own = new(() => null);

    public static T Instance => Existing ?? SceneObject.Create(typeof(T).Name).Add<T>();

    /// <summary>The registered copy, without making one.</summary>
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
