using System.Reflection;

namespace Quarvel.Engine;

/// Component classes by their names, for data that names a class.
public static class ComponentTypes
{
    private static readonly Dictionary<string, Type> ByName = [];

    public static void Register(Assembly assembly)
    {
        foreach (var type in assembly.GetTypes())
            if (!type.IsAbstract && !type.ContainsGenericParameters && type.IsSubclassOf(typeof(Component))) ByName[type.Name] = type;
    }

    public static Type? Find(string className) => ByName.GetValueOrDefault(className);
}
