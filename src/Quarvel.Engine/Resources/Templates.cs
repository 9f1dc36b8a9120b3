using System.Reflection;

namespace Quarvel.Engine;

/// The functions that build the game's objects, by their resource paths. What they build sleeps until it enters the game.
public static class Templates
{
    private static readonly Dictionary<string, Func<SceneObject?>> ByPath = [], OfFamilies = [];
    private static readonly List<(string Start, Func<string, SceneObject?> Build)> Families = [];

    /// All that are known; those that end in * cover many.
    public static IEnumerable<string> Paths => [.. ByPath.Keys, .. Families.Select(family => family.Start + "*")];

    /// All classes with a `TemplateAttribute`; each is loaded when its first object is built.
    public static void Register(Assembly assembly)
    {
        foreach (var (path, load) in ClassTable.Of(assembly).Marked(nameof(TemplateAttribute)))
        {
            if (path.EndsWith('*'))
            {
                var build = new Lazy<Func<string, SceneObject?>>(() => Builder(load()).CreateDelegate<Func<string, SceneObject?>>());
                Register(path, rest => build.Value(rest));
            }
            else
            {
                var build = new Lazy<Func<SceneObject?>>(() => Builder(load()).CreateDelegate<Func<SceneObject?>>());
                Register(path, () => build.Value());
            }
        }
    }

    public static void Register(string path, Func<SceneObject?> build) => ByPath[path] = build;

    /// `path`: Ends in *.
    /// `build`: Takes what stands in place of the star.
    public static void Register(string path, Func<string, SceneObject?> build)
    {
        var start = path.TrimEnd('*');
        Families.RemoveAll(f => f.Start == start);
        Families.Add((start, build));
        Families.Sort((a, b) => b.Start.Length - a.Start.Length);
    }

    /// Always the same function for the same path, so that the pool knows its objects by it.
    public static Func<SceneObject?>? Find(string path)
    {
        if (ByPath.TryGetValue(path, out var known) || OfFamilies.TryGetValue(path, out known)) return known;
        foreach (var (start, build) in Families)
        {
            if (!path.StartsWith(start, StringComparison.Ordinal)) continue;
            return OfFamilies[path] = () => build(path[start.Length..]);
        }
        return null;
    }

    /// Null when there is no such template.
    public static SceneObject? Build(string path) => Find(path)?.Invoke();

    private static MethodInfo Builder(Type type) =>
        type.GetMethod("Build", BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)
        ?? throw new InvalidOperationException($"The template {type.Name} has no static method Build.");
}
