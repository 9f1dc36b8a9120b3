/*
 * Reads class and attribute names straight from an assembly's metadata and resolves a Type only
 * for a match. Of keeps one table for each assembly; Named searches by class name, Marked by
 * attribute name. Both are lazy and search anew at each enumeration.
 */
using System.Collections.Concurrent;
using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;

namespace Quarvel.Engine;

/// Finds an assembly's classes without loading them all, which would make each start longer.
internal sealed class ClassTable
{
    private static readonly ConcurrentDictionary<Assembly, ClassTable> Known = [];

    private readonly Module _module;
    private readonly MetadataReader _table;

    private unsafe ClassTable(Assembly assembly)
    {
        _module = assembly.ManifestModule;
        // The reader works on the assembly's own memory, not on a copy; _module keeps the assembly
        // alive for it.
        _table = assembly.TryGetRawMetadata(out var start, out var length) ? new(start, length) : throw new BadImageFormatException($"{assembly} doesn't tell its classes.");
    }

    public static ClassTable Of(Assembly assembly) => Known.GetOrAdd(assembly, key => new(key));

    /// <summary>
    /// Compares the bare name without its namespace, so several classes can match.
    /// </summary>
    public IEnumerable<Type> Named(string name) =>
        _table.TypeDefinitions.Where(type => _table.StringComparer.Equals(_table.GetTypeDefinition(type).Name, name)).Select(type => Load(type));

    /// Classes with this attribute, and the text that it was given.
    public IEnumerable<(string Text, Func<Type> Load)> Marked(string attribute)
    {
        foreach (var mark in _table.CustomAttributes.Select(_table.GetCustomAttribute))
        {
            // Takes only marks on classes whose attribute comes from another assembly; one
            // declared in the same assembly has a MethodDefinition as its constructor.
            if (mark.Parent.Kind != HandleKind.TypeDefinition || mark.Constructor.Kind != HandleKind.MemberReference) continue;
            var kind = _table.GetMemberReference((MemberReferenceHandle)mark.Constructor).Parent;
            if (kind.Kind != HandleKind.TypeReference || !_table.StringComparer.Equals(_table.GetTypeReference((TypeReferenceHandle)kind).Name, attribute)) continue;
            var given = _table.GetBlobReader(mark.Value);
            // Skips the two-byte prolog; the first constructor argument follows and must be a
            // string.
            given.ReadUInt16();
            yield return (given.ReadSerializedString()!, () => Load(mark.Parent));
        }
    }

    private Type Load(EntityHandle type) => _module.ResolveType(MetadataTokens.GetToken(type));
}
