namespace Quarvel.Client.App;

/// <summary>One for each scene.</summary>
public abstract class LocalSingleton<T> : Component where T : LocalSingleton<T>, new()
{
    private static T? _instance;

    public static T Instance => Existing ?? (_instance = GameLoop.Find<T>() ?? SceneObject.Create(typeof(T).Name).Add<T>());

    /// <summary>The registered copy, without making one.</summary>
    public static T? Existing => _instance.OrNull();

    protected override void OnCreated()
    {
        if (!_instance.Exists()) _instance = (T)this;
    }

    protected override void OnDestroyed() => _instance = null;
}
