/*
 * Each copy registers itself when created and destroys the owners of copies with an earlier
 * InitializationTime, while Instance reads the list and makes a copy if none is left.
 */
namespace Quarvel.Client.App;

/// One for the whole run: a newer copy takes the place of the older ones.
public abstract class PersistentHumbleSingleton<T> : Component where T : PersistentHumbleSingleton<T>, new()
{
    private static readonly PerRun<List<T>> Own = new(() => []);

    private static List<T> Copies => Own.Value;

    public static T Instance
    {
        get
        {
            // Destroyed copies stay listed until this read, so they must go before the first entry
            // is taken.
            Copies.RemoveAll(copy => !copy.Exists());
            return Copies.Count > 0 ? Copies[0] : SceneObject.Create(typeof(T).Name).Add<T>();
        }
    }

    public double InitializationTime { get; private set; }

    protected override void OnCreated()
    {
        InitializationTime = Time.UnscaledNow;
        if (Owner.Parent is null) Owner.Persist();
        foreach (var older in Copies.Where(copy => copy.Exists() && copy.InitializationTime < InitializationTime))
            older.Owner.Destroy();
        Copies.Add((T)this);
    }
}
