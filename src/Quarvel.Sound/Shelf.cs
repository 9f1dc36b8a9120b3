namespace Quarvel.Sound;

/// Keeps recordings on disk. A file is good for the very build that wrote it; a newer one writes over it.
sealed class Shelf(string folder)
{
    static readonly Guid Build = typeof(Shelf).Module.ModuleVersionId;

    /// A disk that is full or closed to us costs time, not sound.
    public Recording[] Take(string name, Func<Recording[]> render)
    {
        var path = Path.Combine(folder, name + ".sound");
        try
        {
            if (File.Exists(path) && Read(path) is { } kept)
                return kept;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { }

        var recordings = render();
        try
        {
            Write(path, recordings);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { }
        return recordings;
    }

    static Recording[]? Read(string path)
    {
        using var file = new BinaryReader(File.OpenRead(path));
        if (file.BaseStream.Length < 20 || new Guid(file.ReadBytes(16)) != Build)
            return null;
        var recordings = new Recording[file.ReadInt32()];
        for (var i = 0; i < recordings.Length; i++)
        {
            var channels = file.ReadInt32();
            var length = file.ReadInt32();
            recordings[i] = new(file.ReadBytes(length), channels);
            if (recordings[i].Pcm.Length < length)
                return null;
        }
        return recordings;
    }

    /// Written beside its place and then moved there, so that nobody finds half a file.
    void Write(string path, Recording[] recordings)
    {
        Directory.CreateDirectory(folder);
        var draft = $"{path}.{Guid.NewGuid():N}";
        try
        {
            using (var file = new BinaryWriter(File.Create(draft)))
            {
                file.Write(Build.ToByteArray());
                file.Write(recordings.Length);
                foreach (var recording in recordings)
                {
                    file.Write(recording.Channels);
                    file.Write(recording.Pcm.Length);
                    file.Write(recording.Pcm);
                }
            }
            File.Move(draft, path, overwrite: true);
        }
        finally
        {
            File.Delete(draft);
        }
    }
}
