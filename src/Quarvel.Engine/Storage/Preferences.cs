using System.Text.Json;

namespace Quarvel.Engine;

/// Small settings by key. They are written within a second, at the end, and by `Save`.
public static class Preferences
{
    private const string File = "preferences.json";
    private const double SavedAfter = 1;

    private static readonly PerRun<Dictionary<string, object>> Stored = new(() => Read(File));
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
        // What was held at the start counts more than what the game made up without it.
        if (IsUnread)
            foreach (var (key, value) in Read(File)) Values[key] = value;
        Changed.Value = DataFolder.Write(File, JsonSerializer.SerializeToUtf8Bytes(Values, SaveFiles.Format)) ? null : Time.UnscaledNow;
    }

    internal static void SaveInTime()
    {
        if (Time.UnscaledNow - Changed.Value > SavedAfter) Save();
    }

    internal static bool IsUnread => Stored.Value is { } && DataFolder.IsUnread(File);

    private static void Set(string key, object value)
    {
        if (value.Equals(Values.GetValueOrDefault(key))) return;
        Values[key] = value;
        Changed.Value ??= Time.UnscaledNow;
    }

    /// A value of no known kind costs that value, not the others.
    internal static Dictionary<string, object> Read(string file)
    {
        if (DataFolder.Read(file) is not { } content) return [];
        var values = new Dictionary<string, object>();
        try
        {
            using var document = JsonDocument.Parse(content);
            foreach (var stored in document.RootElement.EnumerateObject())
                if (Value(stored.Value) is { } value) values[stored.Name] = value;
                else Log.Error($"{file}: {stored.Name} cannot be {stored.Value.GetRawText()}");
        }
        catch (Exception damage) when (damage is JsonException or InvalidOperationException)
        {
            DataFolder.SetAside(file, damage);
        }
        return values;
    }

    private static object? Value(JsonElement stored) => stored.ValueKind switch
    {
        JsonValueKind.String => stored.GetString(),
        JsonValueKind.Number when stored.TryGetInt32(out var number) => number,
        _ => null,
    };
}
