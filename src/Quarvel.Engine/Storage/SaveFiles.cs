using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Quarvel.Engine;

/// The player's saved objects, by ids. Any text may be an id: it cannot lead out of the folder.
public static class SaveFiles
{
    internal static readonly JsonSerializerOptions Format = new()
    {
        IncludeFields = true,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        Converters = { new GridConverter<int>() },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { IgnoreMisplacedNulls } },
    };

    /// Null when there is none, or none that can be read.
    public static T? Load<T>(string id) where T : class
    {
        if (DataFolder.Read(Place(id)) is not { } content) return null;
        try { return JsonSerializer.Deserialize<T>(content, Format); }
        catch (JsonException damage)
        {
            DataFolder.SetAside(Place(id), damage);
            return null;
        }
    }

    /// False for one that another program held when it was read.
    public static bool Save<T>(string id, T content) => DataFolder.Write(Place(id), JsonSerializer.SerializeToUtf8Bytes(content, Format));

    /// The first time that something is written or read takes ten times as long: a worker goes through it before.
    public static void Rehearse<T>(T sample) => Task.Run(() => JsonSerializer.Deserialize<T>(JsonSerializer.SerializeToUtf8Bytes(sample, Format), Format));

    public static void Delete(string id) => DataFolder.Delete(Place(id));

    /// Where a list or a text belongs, null leaves the one that a new object has.
    private static void IgnoreMisplacedNulls(JsonTypeInfo type)
    {
        foreach (var property in type.Properties)
            if (property is { IsSetNullable: false, Set: { } set })
                property.Set = (owner, value) =>
                {
                    if (value is not null) set(owner, value);
                };
    }

    private static string Place(string id) => Path.Combine("saves", $"{FileName(id)}.json");

    /// Different for different ids, on disks that don't tell big letters from small ones too.
    private static string FileName(string id)
    {
        var name = new StringBuilder("save-");
        foreach (var letter in Encoding.UTF8.GetBytes(id))
        {
            if (letter is >= (byte)'a' and <= (byte)'z' or >= (byte)'0' and <= (byte)'9' or (byte)'-' or (byte)'_' or (byte)'.') name.Append((char)letter);
            else if (letter is >= (byte)'A' and <= (byte)'Z') name.Append('^').Append((char)(letter | 32));
            else name.Append($"%{letter:x2}");
        }
        return name.ToString();
    }
}
