namespace Quarvel.Server;

/// A file that nobody but its owner may read.
internal static class PrivateFile
{
    private const UnixFileMode Owner = UnixFileMode.UserRead | UnixFileMode.UserWrite;

    /// Creates it when it isn't there. What older servers have left becomes private, too.
    public static string Claim(string path)
    {
        // There each user's folders are his own.
        if (OperatingSystem.IsWindows())
            return path;
        new FileStream(path, new FileStreamOptions { Mode = FileMode.OpenOrCreate, Access = FileAccess.Write, Share = FileShare.ReadWrite, UnixCreateMode = Owner }).Dispose();
        // A database has others beside it.
        foreach (var file in Directory.GetFiles(Path.GetDirectoryName(Path.GetFullPath(path))!, Path.GetFileName(path) + "*"))
            File.SetUnixFileMode(file, Owner);
        return path;
    }
}
