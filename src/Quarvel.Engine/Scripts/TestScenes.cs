using System.Reflection;

namespace Quarvel.Engine;

public static class TestScenes
{
    /// Makes a scene of each class with a `TestSceneAttribute`.
    /// Their names.
    public static List<string> Register(Assembly assembly)
    {
        var names = new List<string>();
        foreach (var type in assembly.GetTypes())
        {
            if (type.GetCustomAttribute<TestSceneAttribute>() is not { Name: var name }) continue;
            Scenes.Register(name, type.IsSubclassOf(typeof(Component)) ? () => SceneObject.Create(type.Name).Add(type) : Builder(type));
            names.Add(name);
        }
        names.Sort(StringComparer.Ordinal);
        return names;
    }

    private static Action Builder(Type type) =>
        type.GetMethod("Build", BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic, Type.EmptyTypes)?.CreateDelegate<Action>()
        ?? throw new InvalidOperationException($"The test scene {type.Name} has no static method Build.");
}
