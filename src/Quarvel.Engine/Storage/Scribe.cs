namespace Quarvel.Engine;

/// Writes files while the game goes on: a disk takes longer than a frame. Whoever reads meanwhile gets what will stand there.
internal static class Scribe
{
    /// Among them are keys to the player's accounts.
    private static readonly FileStreamOptions Private = new() { Mode = FileMode.Create, Access = FileAccess.Write };

    /// The oldest first; without content the file goes. What the disk refuses stays, and is tried again with the next one.
    private static readonly List<(string Path, byte[]? Content)> Waiting = [];

    private static readonly HashSet<string> Refused = [];

    private static bool _isAtWork;

    static Scribe()
    {
        if (!OperatingSystem.IsWindows()) Private.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
    }

    public static void Write(string path, byte[]? content)
    {
        lock (Waiting)
        {
            Waiting.Add((path, content));
            if (_isAtWork) return;
            _isAtWork = true;
        }
        Task.Run(Work);
    }

    /// False where the disk has the last word.
    public static bool Knows(string path, out byte[]? content)
    {
        lock (Waiting)
        {
            var last = Waiting.FindLastIndex(file => file.Path == path);
            content = last < 0 ? null : Waiting[last].Content;
            return last >= 0;
        }
    }

    /// Returns when all is written that the disk takes.
    public static void Finish()
    {
        lock (Waiting)
            while (_isAtWork) Monitor.Wait(Waiting);
    }

    private static void Work()
    {
        for (var next = 0; ;)
        {
            (string Path, byte[]? Content) file;
            lock (Waiting)
            {
                if (next == Waiting.Count)
                {
                    _isAtWork = false;
                    Monitor.PulseAll(Waiting);
                    return;
                }
                file = Waiting[next];
                if (Waiting.FindLastIndex(later => later.Path == file.Path) > next)
                {
                    Waiting.RemoveAt(next);
                    continue;
                }
            }
            if (!DataFolder.Try($"write {file.Path}", file.Path, Refused, () => Put(file.Path, file.Content))) next++;
            else lock (Waiting) Waiting.RemoveAt(next);
        }
    }

    /// Whole or not at all: a game that is killed in between leaves the old file.
    private static void Put(string path, byte[]? content)
    {
        if (content is null)
        {
            if (File.Exists(path)) File.Delete(path);
            return;
        }
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var fresh = $"{path}.{Environment.ProcessId}.new";
        using (var file = new FileStream(fresh, Private))
        {
            file.Write(content);
            file.Flush(flushToDisk: true);
        }
        File.Move(fresh, path, overwrite: true);
    }
}
