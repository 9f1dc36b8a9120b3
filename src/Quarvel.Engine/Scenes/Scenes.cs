namespace Quarvel.Engine;

/// One scene runs at a time; objects that persist live beside it.
public static class Scenes
{
    private static readonly PerRun<Stage> Own = new(() => new());

    public static Scene Running => Own.Value.Running;
    internal static Scene Persistent => Own.Value.Persistent;

    /// Comes after the new scene's objects are enabled and before they start.
    public static event Action<string>? Loaded { add => Own.Value.Loaded += value; remove => Own.Value.Loaded -= value; }

    /// `build`: Puts the scene's objects into the game.
    public static void Register(string name, Action build) => Own.Value.Builders[name] = build;

    public static bool Has(string name) => Own.Value.Builders.ContainsKey(name);

    /// Swaps the scene at the end of this frame.
    public static void Load(string name)
    {
        if (!Has(name)) throw new ArgumentException($"There is no scene {name}.");
        Own.Value.Asked = name;
    }

    internal static void SwapIfAsked()
    {
        var own = Own.Value;
        if (own.Asked is not { } name) return;
        own.Asked = null;
        own.Running.Close();
        own.Running = new(name);
        own.Builders[name]();
        own.Loaded?.Invoke(name);
    }

    internal static void Close()
    {
        Running.Close();
        Persistent.Close();
    }

    private sealed class Stage
    {
        public readonly Dictionary<string, Action> Builders = [];
        public readonly Scene Persistent = new("Persistent");
        public Scene Running = new("Empty");
        public string? Asked;
        public Action<string>? Loaded;
    }
}
