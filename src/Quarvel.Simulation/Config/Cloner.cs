/*
 * Copies an object together with all it refers to, using reflection. Copy first clones an object
 * shallowly, then replaces its array elements or fields with copies made by calling itself. One
 * dictionary per DeepClone call maps each source to its copy, so shared references stay shared and
 * cycles end. Strings, primitives, enums, delegates and Type objects are handed back as they are.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Quarvel.Simulation;

/// Deep copies, for whoever wants to change a row that everybody shares.
public static class Cloner
{
    /// <summary>
    /// MemberwiseClone is protected, hence NonPublic; it runs no constructor.
    /// </summary>
    private static readonly MethodInfo ShallowCopy =
        typeof(object).GetMethod("MemberwiseClone", BindingFlags.Instance | BindingFlags.NonPublic)!;
    /// <summary>
    /// Caches the fields to walk for each type. Structs that are not plain are among them, since
    /// they may hold references.
    /// </summary>
    private static readonly ConcurrentDictionary<Type, FieldInfo[]> ReferenceFields = new();

    public static T? DeepClone<T>(T? source) => (T?)DeepClone((object?)source);

    /// <summary>
    /// Compares by reference, so two equal but separate objects get separate copies.
    /// </summary>
    public static object? DeepClone(object? source) => Copy(source, new(ReferenceEqualityComparer.Instance));

    private static object? Copy(object? source, Dictionary<object, object> done)
    {
        if (source == null || IsPlain(source.GetType()) || source is Delegate or Type)
            return source;
        if (done.TryGetValue(source, out var known))
            return known;

        var copy = ShallowCopy.Invoke(source, null)!;
        // Noted before the fields are walked, or an object that refers back to itself would
        // recurse without end. A boxed struct is left out, as it is copied by value.
        if (!source.GetType().IsValueType)
            done[source] = copy;

        if (copy is Array array)
            CopyElements(array, done);
        else
            foreach (var field in ReferenceFields.GetOrAdd(copy.GetType(), FindReferenceFields))
                field.SetValue(copy, Copy(field.GetValue(copy), done));
        return copy;
    }

    private static void CopyElements(Array array, Dictionary<object, object> done)
    {
        // The shallow copy already holds plain elements, so an int[,] is done here and never meets
        // the rank check below.
        if (IsPlain(array.GetType().GetElementType()!))
            return;
        if (array.Rank != 1)
            throw new NotSupportedException("Only flat arrays of objects can be copied");
        for (var i = 0; i < array.Length; i++)
            array.SetValue(Copy(array.GetValue(i), done), i);
    }

    /// <summary>
    /// GetFields on a derived type leaves out private fields of its bases, so each level of the
    /// hierarchy is asked for its own.
    /// </summary>
    private static FieldInfo[] FindReferenceFields(Type type)
    {
        var fields = new List<FieldInfo>();
        for (var level = type; level != null; level = level.BaseType)
            fields.AddRange(level.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                .Where(field => !IsPlain(field.FieldType)));
        return [.. fields];
    }

    private static bool IsPlain(Type type) => type == typeof(string) || type.IsPrimitive || type.IsEnum;
}
