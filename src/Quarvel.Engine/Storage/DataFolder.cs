using System.Diagnostics;

namespace Quarvel.Engine;

/// Where the player's settings and saves lie. Until a folder is opened, and so in tests, they are only kept in memory.
public static class DataFolder
{
    private const long Scraps = 1 << 20;

    private static readonly TimeSpan Abandoned = TimeSpan.FromMinutes(1), Patience = TimeSpan.FromSeconds(1), Pause = TimeSpan.FromMilliseconds(20);
    private static readonly PerRun<string?> Opened = new(() => null);
    private static readonly PerRun<Dictionary<string, byte[]>> InMemory = new(() => []);

    /// Files that the disk refused for longer than anybody waits. It is tried once each time until it gives in.
    private static readonly PerRun<HashSet<string>> Refused = new(() => []);

    /// Files that are there, but could not be read. Nobody writes over them.
    private static readonly PerRun<HashSet<string>> Unread = new(() => []);

    private static Dictionary<string, byte[]> Memory => InMemory.Value;

    public static string? Path => Opened.Value;

    public static string Default => System.IO.Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Quarvel");

    /// Hardly anything more can be written there.
    public static bool IsFull(string folder)
    {
        while (!Directory.Exists(folder) && System.IO.Path.GetDirectoryName(folder) is { } above) folder = above;
        try { return new DriveInfo(folder).AvailableFreeSpace < Scraps; }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or ArgumentException) { return false; }
    }

    /// Comes before anything is read. Another folder lets a second game run beside the first.
    /// Fails with a sentence for the player.
    public static void Open(string? path = null)
    {
        Scribe.Finish();
        var folder = path;
        try
        {
            folder ??= Default;
            Opened.Value = System.IO.Path.GetFullPath(folder);
            Directory.CreateDirectory(Opened.Value);
            File.Create(Place($"{Environment.ProcessId}.new"), 1, FileOptions.DeleteOnClose).Dispose();
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or ArgumentException)
        {
            throw new IOException($"Nothing can be kept in the folder \"{folder}\": {failure.Message}");
        }
        RemoveDrafts(Opened.Value);
        if (Identity.IsHeld) throw new IOException($"Another program holds the files in {Opened.Value} that say who you are. Please start again when it has finished.");
    }

    /// Null when there is no such file, or none that can be read: `IsUnread` tells which.
    internal static byte[]? Read(string name)
    {
        if (Path is null) return Memory.GetValueOrDefault(name);
        if (Scribe.Knows(Place(name), out var content)) return content;
        if (Try($"read {name}", name, Refused.Value, () => content = Find(name))) Unread.Value.Remove(name);
        else Unread.Value.Add(name);
        return content;
    }

    internal static bool IsUnread(string name) => Unread.Value.Contains(name);

    private static byte[]? Find(string name)
    {
        try { return File.ReadAllBytes(Place(name)); }
        catch (Exception absence) when (absence is FileNotFoundException or DirectoryNotFoundException) { return null; }
    }

    /// False for a file that nobody could read.
    internal static bool Write(string name, byte[] content)
    {
        if (Path is null) Memory[name] = content;
        else if (IsUnread(name)) return false;
        else Scribe.Write(Place(name), content);
        return true;
    }

    internal static void Delete(string name)
    {
        if (!Memory.Remove(name) && Path is not null) Scribe.Write(Place(name), null);
    }

    /// A damaged file must not stop the game; it stays for whoever wants to look.
    internal static void SetAside(string name, Exception why)
    {
        Log.Error($"{name} is damaged and was set aside: {why.Message}");
        if (Path is not null) Try($"rename {name}", name, Refused.Value, () => File.Move(Place(name), $"{Place(name)}.damaged", overwrite: true));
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

    /// A virus scanner or a backup may hold a file for a moment. What the disk refuses for longer doesn't stop the game.
    internal static bool Try(string what, string name, HashSet<string> refused, Action act)
    {
        var waiting = Stopwatch.StartNew();
        while (true)
            try
            {
                act();
                refused.Remove(name);
                return true;
            }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
            {
                if (refused.Contains(name)) return false;
                if (waiting.Elapsed < Patience)
                {
                    Thread.Sleep(Pause);
                    continue;
                }
                refused.Add(name);
                Log.Error($"Cannot {what}: {failure.Message}");
                return false;
            }
    }

    private static string Place(string name) => System.IO.Path.Combine(Path!, name);
}
