using System.Security.Cryptography;

namespace Quarvel.Sound.Storage;

/// Keeps recordings on disk. A file is good for the very build that wrote it; a newer one writes over it, and over damaged ones.
/// A disk that is full or closed to us costs time, not sound.
public sealed class Shelf
{
    static readonly byte[] Build = typeof(Shelf).Module.ModuleVersionId.ToByteArray();
    static readonly TimeSpan Abandoned = TimeSpan.FromMinutes(1);

    readonly string folder;

    public Shelf(string folder)
    {
        this.folder = folder;
        Try(RemoveDrafts);
    }

    public Recording Take(string name, Func<Recording> render)
    {
        using (var file = Open(name))
            if (file != null)
            {
                var pcm = new byte[file.Length];
                file.ReadExactly(pcm);
                return new Recording(pcm, file.Channels);
            }
        var recording = render();
        Put(name, [recording]);
        return recording;
    }

    /// The samples, or null when there are none of ours.
    public PackedStream? Open(string name)
    {
        PackedStream? samples = null;
        Try(() =>
        {
            var file = File.Exists(Place(name)) ? File.OpenRead(Place(name)) : null;
            if (file == null)
                return;
            if (IsWhole(file))
            {
                var head = new BinaryReader(file);
                samples = new PackedStream(file, head.ReadInt32(), head.ReadInt32());
            }
            else
                file.Dispose();
        });
        return samples;
    }

    /// Takes a recording in pieces, one after the other. Written beside its place and then moved there, so that nobody finds half a file.
    public void Put(string name, IEnumerable<Recording> pieces)
    {
        var draft = $"{Place(name)}.{Guid.NewGuid():N}";
        var isThere = Try(() =>
        {
            Directory.CreateDirectory(folder);
            using (var file = File.Create(draft))
            {
                file.Position = Build.Length + SHA256.HashSizeInBytes;
                using (var writer = new BinaryWriter(file, System.Text.Encoding.UTF8, leaveOpen: true))
                    PackedStream.Write(writer, pieces);
                var seal = Seal(file);
                file.Position = 0;
                file.Write(Build);
                file.Write(seal);
            }
            File.Move(draft, Place(name), overwrite: true);
        });
        if (!isThere)
            Try(() => File.Delete(draft));
    }

    string Place(string name) => Path.Combine(folder, name + ".sound");

    /// A damaged file would hurt the ears, if not the game.
    static bool IsWhole(FileStream file)
    {
        var head = new byte[Build.Length + SHA256.HashSizeInBytes];
        if (file.ReadAtLeast(head, head.Length, throwOnEndOfStream: false) < head.Length || !head.AsSpan().StartsWith(Build))
            return false;
        var isWhole = head.AsSpan(Build.Length).SequenceEqual(Seal(file));
        file.Position = head.Length;
        return isWhole;
    }

    static byte[] Seal(FileStream file)
    {
        file.Position = Build.Length + SHA256.HashSizeInBytes;
        return SHA256.HashData(file);
    }

    /// What a game left half written when it was killed. Unless matched simply, finished files would go too.
    void RemoveDrafts()
    {
        if (!Directory.Exists(folder))
            return;
        foreach (var draft in new DirectoryInfo(folder).EnumerateFiles("*.sound.*", new EnumerationOptions { MatchType = MatchType.Simple }))
            if (DateTime.UtcNow - draft.LastWriteTimeUtc > Abandoned)
                draft.Delete();
    }

    static bool Try(Action act)
    {
        try
        {
            act();
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }
}
