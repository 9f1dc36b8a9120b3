using System.IO.Compression;
using System.Security.Cryptography;
using Quarvel.Art.Light;

namespace Quarvel.Art.Film;

/// An atlas on disk, written whole or not at all, and sealed: damaged files are found out before anything believes their lengths.
internal static class AtlasFile
{
    private static readonly TimeSpan Abandoned = TimeSpan.FromMinutes(1);

    /// Nothing if there is no such file, or if it is damaged.
    public static Atlas? Read(string path)
    {
        try
        {
            if (!File.Exists(path)) return null;
            File.SetLastWriteTimeUtc(path, DateTime.UtcNow);
            using var file = File.OpenRead(path);
            var seal = new byte[SHA256.HashSizeInBytes];
            file.ReadExactly(seal);
            if (!seal.AsSpan().SequenceEqual(Seal(file))) return null;
            file.Position = seal.Length;
            using var reader = new BinaryReader(new ZLibStream(file, CompressionMode.Decompress));
            var pages = Many(reader, ReadPage);
            var regions = Many(reader, r => new Region(r.ReadInt32(), r.ReadInt32(), r.ReadInt32(), r.ReadInt32(), r.ReadInt32(), r.ReadSingle(), r.ReadSingle(), r.ReadSingle()));
            var clips = Many(reader, r => (Name: r.ReadString(), Clip: new Clip(Many(r, f => f.ReadInt32()), r.ReadSingle(), r.ReadBoolean(), r.ReadSingle(), r.ReadSingle())));
            return reader.BaseStream.ReadByte() < 0 ? new Atlas(pages, regions, clips.ToDictionary()) : null;
        }
        catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException or ArgumentException or OverflowException)
        {
            return null;
        }
    }

    /// A full or read-only disk costs time, not pictures.
    public static void Write(string path, Atlas atlas)
    {
        var draft = $"{path}.{Guid.NewGuid():N}";
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            using (var file = File.Create(draft))
            {
                file.Position = SHA256.HashSizeInBytes;
                using (var writer = new BinaryWriter(new ZLibStream(file, CompressionLevel.Fastest, leaveOpen: true))) Write(writer, atlas);
                var seal = Seal(file);
                file.Position = 0;
                file.Write(seal);
            }
            File.Move(draft, path, true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            try
            {
                File.Delete(draft);
            }
            catch (Exception again) when (again is IOException or UnauthorizedAccessException) { }
        }
    }

    /// Removes drafts of a game that was killed, and what has not been used for longest, until the rest fits in.
    public static void Tidy(string folder, long room)
    {
        try
        {
            if (!Directory.Exists(folder)) return;
            foreach (var file in new DirectoryInfo(folder).GetFiles().OrderByDescending(file => file.LastWriteTimeUtc))
                if ((room -= file.Length) < 0 || (file.Extension != "" && DateTime.UtcNow - file.LastWriteTimeUtc > Abandoned)) file.Delete();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { }
    }

    private static byte[] Seal(FileStream file)
    {
        file.Position = SHA256.HashSizeInBytes;
        return SHA256.HashData(file);
    }

    private static void Write(BinaryWriter writer, Atlas atlas)
    {
        writer.Write(atlas.Pages.Count);
        foreach (var page in atlas.Pages)
        {
            writer.Write(page.Width);
            writer.Write(page.Height);
            writer.Write(page.Dye.Length > 0);
            writer.Write(page.Pixels);
            writer.Write(page.Dye);
        }
        writer.Write(atlas.Regions.Count);
        foreach (var region in atlas.Regions)
        {
            foreach (var value in (ReadOnlySpan<int>)[region.Page, region.X, region.Y, region.Width, region.Height]) writer.Write(value);
            foreach (var value in (ReadOnlySpan<float>)[region.AnchorX, region.AnchorY, region.Scale]) writer.Write(value);
        }
        writer.Write(atlas.Clips.Count);
        foreach (var (name, clip) in atlas.Clips)
        {
            writer.Write(name);
            writer.Write(clip.Frames.Length);
            foreach (var frame in clip.Frames) writer.Write(frame);
            writer.Write(clip.Seconds);
            writer.Write(clip.Loops);
            writer.Write(clip.Breath);
            writer.Write(clip.Sway);
        }
    }

    private static Picture ReadPage(BinaryReader reader)
    {
        var (width, height, dyed) = (reader.ReadInt32(), reader.ReadInt32(), reader.ReadBoolean());
        var (pixels, dye) = (new byte[checked(width * height * 4)], dyed ? new byte[width * height] : []);
        reader.BaseStream.ReadExactly(pixels);
        reader.BaseStream.ReadExactly(dye);
        return new Picture(width, height, 0, 0, pixels) { Dye = dye };
    }

    private static T[] Many<T>(BinaryReader reader, Func<BinaryReader, T> read)
    {
        var many = new T[reader.ReadInt32()];
        for (var i = 0; i < many.Length; i++) many[i] = read(reader);
        return many;
    }
}
