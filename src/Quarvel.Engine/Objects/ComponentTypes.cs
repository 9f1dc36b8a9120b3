/*
 * Looks up component classes by bare name in the registered assemblies and remembers each answer,
 * also that there is none.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Quarvel.Engine;

/// Component classes by their names, for data that names a class.
public static class ComponentTypes
{
    private static readonly ConcurrentDictionary<string, Type?> Found = [];
    private static Assembly[] _assemblies = [];

    public static void Register(Assembly assembly)
    {
        if (_assemblies.Contains(assembly)) return;
        _assemblies = [.. _assemblies, assembly];
        // A new assembly may hold a name that was missing, or one that now wins, since Find takes
        // the last match.
        Found.Clear();
    }

    public static Type? Find(string className) => Found.GetOrAdd(className, name =>
        _assemblies.SelectMany(assembly => ClassTable.Of(assembly).Named(name)).LastOrDefault(type => !type.IsAbstract && !type.ContainsGenericParameters && type.IsSubclassOf(typeof(Component))));
}
