using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Quarvel.Simulation;

/// Reads a sheet's rows from a JSON array with one object a row, the form of both the built-in and the sent copies.
public static class SheetReader
{
    private static readonly JsonSerializerOptions Options = new()
    {
        PropertyNameCaseInsensitive = true,
        IncludeFields = true,
        Converters = { new JsonStringEnumConverter() },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { KeepDefaultsForNull } },
    };

    public static TRow[] ReadRows<TRow>(string json) => JsonSerializer.Deserialize<TRow[]>(json, Options) ?? [];

    /// A single thing out of a data file.
    public static T Read<T>(string json) where T : new() => JsonSerializer.Deserialize<T>(json, Options) ?? new();

    public static string WriteRows<TRow>(TRow[] rows) => JsonSerializer.Serialize(rows, Options);

    /// A text or list that was sent as null stays as empty as a new one.
    public static void KeepDefaultsForNull(JsonTypeInfo type)
    {
        foreach (var property in type.Properties)
            if (property.Set is { } set)
                property.Set = (row, value) =>
                {
                    if (value != null)
                        set(row, value);
                };
    }
}
