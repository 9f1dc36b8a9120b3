namespace Quarvel.Sound;

/// Keeps recordings on disk. A file is good for the very build that wrote it; a newer one writes over it.
/// A disk that is full or closed to us costs time, not sound.
sealed class Shelf(string folder)
{
    static readonly Guid Build = typeof(Shelf).Module.ModuleVersionId;

    public Recording Take(string name, Func<Recording> render)
    {
        using (var file = Open(name, out var channels))
            if (file != null)
            {
                var pcm = new byte[file.Length - file.Position];
                file.ReadExactly(pcm);
                return new Recording(pcm, channels);
            }
        var recording = render();
        Put(name, recording);
        return recording;
    }

    /// The file at the place where its samples begin, or null when there is none of ours.
    public Stream? Open(string name) => Open(name, out _);

    Stream? Open(string name, out int channels)
    {
        channels = 0;
        try
        {
            var file = File.OpenRead(Place(name));
            var head = new BinaryReader(file);
            if (file.Length > 24 && new Guid(head.ReadBytes(16)) == Build)
            {
                channels = head.ReadInt32();
                if (head.ReadInt32() == file.Length - file.Position)
                    return file;
            }
            file.Dispose();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { }
        return null;
    }

    /// Written beside its place and then moved there, so that nobody finds half a file.
    public void Put(string name, Recording recording)
    {
        var draft = $"{Place(name)}.{Guid.NewGuid():N}";
        try
        {
            Directory.CreateDirectory(folder);
            using (var file = new BinaryWriter(File.Create(draft)))
            {
                file.Write(Build.ToByteArray());
                file.Write(recording.Channels);
                file.Write(recording.Pcm.Length);
                file.Write(recording.Pcm);
            }
            File.Move(draft, Place(name), overwrite: true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Discard(draft);
        }
    }

    string Place(string name) => Path.Combine(folder, name + ".sound");

    static void Discard(string draft)
    {
        try
        {
            File.Delete(draft);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { }
    }
}
