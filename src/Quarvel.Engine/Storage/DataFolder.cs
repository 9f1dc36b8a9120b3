namespace Quarvel.Engine;

/// Where the player's settings and saves lie. Until a folder is opened, and so in tests, they are only kept in memory.
public static class DataFolder
{
    private static readonly TimeSpan Abandoned = TimeSpan.FromMinutes(1);
    private static readonly PerRun<string?> Opened = new(() => null);
    private static readonly PerRun<Dictionary<string, byte[]>> InMemory = new(() => []);

    private static Dictionary<string, byte[]> Memory => InMemory.Value;

    public static string? Path => Opened.Value;

    public static string Default => System.IO.Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "Quarvel");

    /// Comes before anything is read. Another folder lets a second game run beside the first.
    public static void Open(string? path = null)
    {
        Opened.Value = System.IO.Path.GetFullPath(path ?? Default);
        Directory.CreateDirectory(Opened.Value);
        RemoveDrafts(Opened.Value);
        Preferences.ReadAgain();
    }

    private static bool Has(string name) => File.Exists(Place(name));

    internal static byte[]? Read(string name)
    {
        if (Path is null) return Memory.GetValueOrDefault(name);
        byte[]? content = null;
        if (Has(name)) Try($"read {name}", () => content = File.ReadAllBytes(Place(name)));
        return content;
    }

    /// Whole or not at all: a game that is killed in between leaves the old file.
    internal static bool Write(string name, byte[] content)
    {
        if (Path is null)
        {
            Memory[name] = content;
            return true;
        }
        var place = Place(name);
        var fresh = $"{place}.{Environment.ProcessId}.new";
        return Try($"write {name}", () =>
        {
            Directory.CreateDirectory(System.IO.Path.GetDirectoryName(place)!);
            using (var file = File.Create(fresh))
            {
                file.Write(content);
                file.Flush(flushToDisk: true);
            }
            File.Move(fresh, place, overwrite: true);
        });
    }

    internal static void Delete(string name)
    {
        if (!Memory.Remove(name) && Path is not null && Has(name)) Try($"delete {name}", () => File.Delete(Place(name)));
    }

    /// A damaged file must not stop the game; it stays for whoever wants to look.
    internal static void SetAside(string name, Exception why)
    {
        Log.Error($"{name} is damaged and was set aside: {why.Message}");
        if (Path is not null) Try($"rename {name}", () => File.Move(Place(name), $"{Place(name)}.damaged", overwrite: true));
        else Memory.Remove(name);
    }

    /// A game that was killed while it wrote leaves half a file.
    private static void RemoveDrafts(string folder)
    {
        try
        {
            foreach (var draft in new DirectoryInfo(folder).EnumerateFiles("*.new", SearchOption.AllDirectories))
                if (DateTime.UtcNow - draft.LastWriteTimeUtc > Abandoned) draft.Delete();
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException) { }
    }

    /// What the disk refuses doesn't stop the game.
    private static bool Try(string what, Action act)
    {
        try
        {
            act();
            return true;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Error($"Cannot {what}: {failure.Message}");
            return false;
        }
    }

    private static string Place(string name) => System.IO.Path.Combine(Path!, name);
}
