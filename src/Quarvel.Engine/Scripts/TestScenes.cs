/*
 * Turns marked classes into scenes that Scenes.Load can open. Register only stores a builder under
 * each name; the class is loaded and Open fills the scene when Scenes swaps to it.
 */
using System.Reflection;

namespace Quarvel.Engine;

public static class TestScenes
{
    /// Makes a scene of each class with a `TestSceneAttribute`.
    /// Their names.
    public static List<string> Register(Assembly assembly)
    {
        var names = new List<string>();
        foreach (var (name, load) in ClassTable.Of(assembly).Marked(nameof(TestSceneAttribute)))
        {
            Scenes.Register(name, () => Open(load()));
            names.Add(name);
        }
        names.Sort(StringComparer.Ordinal);
        return names;
    }

    private static void Open(Type type)
    {
        if (type.IsSubclassOf(typeof(Component))) SceneObject.Create(type.Name).Add(type);
        else Builder(type)();
    }

    /// <summary>
    /// Build may be private but takes no parameters. Without one, the scene fails when it is
    /// opened, not when it is registered.
    /// </summary>
    private static Action Builder(Type type) =>
        type.GetMethod("Build", BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic, Type.EmptyTypes)?.CreateDelegate<Action>()
        ?? throw new InvalidOperationException($"The test scene {type.Name} has no static method Build.");
}
