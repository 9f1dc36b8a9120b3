using Microsoft.CodeAnalysis;

namespace Quarvel.WorldGenerator;

/// What the accessors of a component kind need to know about its class.
internal sealed class Kind
{
    public string Name = "", Class = "", Event = "";
    public bool Unique;
    public List<string> Contexts = [];
    public List<(string Type, string Name)> Fields = [];

    /// Set for the kinds that hold listeners; they have no class of their own.
    public string? Listener;

    public bool IsFlag => Fields.Count == 0;
    public string Property => char.ToLowerInvariant(Name[0]) + Name.Substring(1);
    public string Parameters => string.Join(", ", Fields.Select(f => $"{f.Type} {New(f.Name)}"));
    public string Arguments => string.Join(", ", Fields.Select(f => New(f.Name)));

    public static string New(string field) => "new" + char.ToUpperInvariant(field[0]) + field.Substring(1);

    /// A kind that lives in several contexts has listeners in each, told apart by the context's name.
    public string ListenerIn(string context) => (Contexts.Count > 1 ? context : "") + Name + "Listener";

    public static Kind? From(INamedTypeSymbol type)
    {
        var kind = new Kind { Class = type.Name, Name = type.Name.EndsWith("Component") ? type.Name.Substring(0, type.Name.Length - 9) : type.Name };
        foreach (var attribute in type.GetAttributes())
        {
            switch (attribute.AttributeClass?.Name)
            {
                case "GameAttribute": kind.Contexts.Add("Game"); break;
                case "InputAttribute": kind.Contexts.Add("Input"); break;
                case "MetaAttribute": kind.Contexts.Add("Meta"); break;
                case "UniqueAttribute": kind.Unique = true; break;
                case "EventAttribute": kind.Event = attribute.ConstructorArguments[0].Value is 0 ? "Self" : "Any"; break;
            }
        }
        if (kind.Contexts.Count == 0) return null;
        foreach (var field in type.GetMembers().OfType<IFieldSymbol>())
            if (field.DeclaredAccessibility == Accessibility.Public && !field.IsStatic) kind.Fields.Add((field.Type.ToDisplayString(SymbolDisplayFormat.FullyQualifiedFormat.AddMiscellaneousOptions(SymbolDisplayMiscellaneousOptions.IncludeNullableReferenceTypeModifier)), field.Name));
        return kind;
    }
}
