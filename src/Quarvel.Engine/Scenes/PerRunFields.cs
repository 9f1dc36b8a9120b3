using System.Reflection;

namespace Quarvel.Engine;

/// Gives each game its own copy of a class's public static fields: numbers, texts and records that may be absent. It stays the last field there, because it remembers what the others begin with.
public sealed class PerRunFields(Type owner) : PerRun
{
    private readonly (FieldInfo Field, object? Beginning)[] _fields = [.. owner.GetFields().Select(field => (field, field.GetValue(null)))];

    private protected override object Take() => Array.ConvertAll(_fields, f => f.Field.GetValue(null));

    private protected override void Put(object? kept)
    {
        var values = kept as object?[];
        for (var i = 0; i < _fields.Length; i++) _fields[i].Field.SetValue(null, values is null ? _fields[i].Beginning : values[i]);
    }
}
