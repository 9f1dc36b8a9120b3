using System.Text.Json;

namespace Quarvel.Engine;

/// Small settings by key. They are written within a second, at the end, and by `Save`.
public static class Preferences
{
    private const string File = "preferences.json";
    private const double SavedAfter = 1;

    private static readonly PerRun<Dictionary<string, object>> Stored = new(Read);
    private static readonly PerRun<double?> Changed = new(() => null);

    private static Dictionary<string, object> Values => Stored.Value;

    public static bool Has(string key) => Values.ContainsKey(key);

    /// The fallback also stands in for a value of another kind.
    public static int GetInt(string key, int fallback = 0) => Values.GetValueOrDefault(key) is int value ? value : fallback;

    public static string GetString(string key, string fallback = "") => Values.GetValueOrDefault(key) as string ?? fallback;

    public static void SetInt(string key, int value) => Set(key, value);
    public static void SetString(string key, string value) => Set(key, value);

    public static void Save()
    {
        if (Changed.Value is null) return;
        Changed.Value = null;
        DataFolder.Write(File, JsonSerializer.SerializeToUtf8Bytes(Values, SaveFiles.Format));
    }

    internal static void SaveInTime()
    {
        if (Time.UnscaledNow - Changed.Value > SavedAfter) Save();
    }

    /// The folder is another one.
    internal static void ReadAgain() => (Stored.Value, Changed.Value) = (Read(), null);

    private static void Set(string key, object value)
    {
        if (value.Equals(Values.GetValueOrDefault(key))) return;
        Values[key] = value;
        Changed.Value ??= Time.UnscaledNow;
    }

    private static Dictionary<string, object> Read()
    {
        if (DataFolder.Read(File) is not { } content) return [];
        try
        {
            var stored = JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(content) ?? throw new JsonException("It is empty.");
            return stored.ToDictionary(p => p.Key, p => Value(p.Value));
        }
        catch (Exception damage) when (damage is JsonException or InvalidOperationException or FormatException)
        {
            DataFolder.SetAside(File, damage);
            return [];
        }
    }

    private static object Value(JsonElement stored) =>
        stored.ValueKind == JsonValueKind.String ? stored.GetString()! : stored.GetInt32();
}
