namespace Quarvel.Engine;

/// <summary>One scene runs at a time; objects that persist live beside it.</summary>
public static class Scenes
{
    private static readonly Dictionary<string, Action> Builders = [];
    private static string? _asked;

    public static Scene Running { get; private set; } = new("Empty");
    internal static Scene Persistent { get; private set; } = new("Persistent");

    /// <summary>Comes after the new scene's objects are enabled and before they start.</summary>
    public static event Action<string>? Loaded;

    /// <param name="build">Puts the scene's objects into the game.</param>
    public static void Register(string name, Action build) => Builders[name] = build;

    public static bool Has(string name) => Builders.ContainsKey(name);

    /// <summary>Swaps the scene at the end of this frame.</summary>
    public static void Load(string name)
    {
        if (!Builders.ContainsKey(name)) throw new ArgumentException($"There is no scene {name}.");
        _asked = name;
    }

    internal static void SwapIfAsked()
    {
        if (_asked is not { } name) return;
        _asked = null;
        Running.Close();
        Running = new(name);
        Builders[name]();
        Loaded?.Invoke(name);
    }

    internal static void Reset()
    {
        Running.Close();
        Persistent.Close();
        (Running, Persistent) = (new("Empty"), new("Persistent"));
        _asked = null;
        Loaded = null;
        Builders.Clear();
    }
}
