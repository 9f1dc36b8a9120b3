using System.Text.Json;

namespace Quarvel.Engine;

/// Who the player is. Nothing else brings his account back, so these ids lie apart from the settings, and twice.
public static class Identity
{
    private static readonly string[] Files = ["identity.json", "identity-copy.json"];

    private static readonly PerRun<Dictionary<string, object>> Known = new(Read);

    /// Older games kept them among the settings.
    public static string Get(string key) => Known.Value.GetValueOrDefault(key) as string ?? Preferences.GetString(key);

    public static void Set(string key, string value)
    {
        Known.Value[key] = value;
        var content = JsonSerializer.SerializeToUtf8Bytes(Known.Value);
        foreach (var file in Files)
            if (DataFolder.Read(file) is not { } kept || !kept.AsSpan().SequenceEqual(content)) DataFolder.Write(file, content);
    }

    /// All keys that begin so.
    public static string[] Find(string start) => [.. Known.Value.Keys.Where(key => key.StartsWith(start, StringComparison.Ordinal))];

    /// He may have an account, but nobody can say which.
    internal static bool IsHeld => Known.Value.Count == 0 && (Preferences.IsUnread || Files.Any(DataFolder.IsUnread));

    /// Where the two differ the first is newer.
    private static Dictionary<string, object> Read()
    {
        var ids = Preferences.Read(Files[1]);
        foreach (var (key, value) in Preferences.Read(Files[0])) ids[key] = value;
        return ids;
    }
}
