namespace Quarvel.Engine;

/// The roots of what is in the game at a time.
public sealed class Scene(string name)
{
    public string Name => name;
    internal List<SceneObject> Roots { get; } = [];

    /// A copy: callers may add and destroy while they walk it.
    public SceneObject[] GetRoots() => [.. Roots];

    internal void Close()
    {
        foreach (var root in Roots.ToArray()) root.SetActive(false);
        while (Roots.Count > 0) Roots[^1].DestroyNow();
    }
}
