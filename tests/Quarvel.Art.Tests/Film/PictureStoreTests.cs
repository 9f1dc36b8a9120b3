/*
 * Tests how PictureStore keeps drawn atlases in a folder, and how Reel packs pictures into pages.
 * Stores are opened on a temporary folder that belongs to one test, and files in it are damaged or
 * aged by hand. What counts is that a kept atlas equals the drawn one and that drawing is repeated
 * only when it must be.
 */
using System.IO.Compression;
using Quarvel.Art.Figures;
using Quarvel.Art.Film;
using Quarvel.Art.Light;

namespace Quarvel.Art.Tests.Film;

public sealed class PictureStoreTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("pictures").FullName;

    public void Dispose() => Directory.Delete(_folder, true);

    [Fact]
    public void GivesBackWhatWasDrawn()
    {
        var drawn = new PictureStore(_folder).Figure(1007, Team.Red, 0.8f);
        // This second store shares nothing with the first but the folder.
        var kept = new PictureStore(_folder).Figure(1007, Team.Red, 0.8f);
        Assert.Equal(drawn.Pages.Select(page => page.Pixels), kept.Pages.Select(page => page.Pixels));
        Assert.Equal(drawn.Regions, kept.Regions);
        // Frames are joined into text because tuples would compare the arrays by reference, not by
        // content.
        Assert.Equal(drawn.Clips.Select(clip => (clip.Key, string.Join(',', clip.Value.Frames), clip.Value.Loops)), kept.Clips.Select(clip => (clip.Key, string.Join(',', clip.Value.Frames), clip.Value.Loops)));
    }

    [Fact]
    public void DrawsOnceAndAgainOnlyWhenTheFileIsDamaged()
    {
        var (store, times) = (new PictureStore(_folder), 0);
        Draw();
        Draw();
        Assert.Equal(1, times);
        var file = Assert.Single(Directory.GetFiles(_folder));
        var whole = File.ReadAllBytes(file);
        byte[] changed = [.. whole];
        // One flipped bit leaves the length as it was, so only a look at the content can tell.
        changed[^7] ^= 1;
        // Its first number would ask for two billion pages.
        byte[] boastful = [.. new byte[32], .. Packed([255, 255, 255, 127])];
        byte[][] damaged = [whole[..^9], whole[..20], [], changed, boastful];
        foreach (var content in damaged)
        {
            File.WriteAllBytes(file, content);
            Assert.Equal(7, Draw().Pages[0].Width);
            // The repaired file must equal the first byte for byte, so writing has to be
            // repeatable too.
            Assert.Equal(whole, File.ReadAllBytes(file));
        }
        // One first drawing and one for each of the five damaged contents make six.
        Assert.Equal(1 + damaged.Length, times);

        static byte[] Packed(byte[] content)
        {
            var packed = new MemoryStream();
            // The stream must be closed before ToArray, or the end of the packed data would be
            // missing.
            using (var pack = new ZLibStream(packed, CompressionMode.Compress)) pack.Write(content);
            return packed.ToArray();
        }

        Atlas Draw() => store.Draw($"test", () =>
        {
            times++;
            return Atlas.Of(new Picture(7, 3, 1, 2, new byte[7 * 3 * 4]));
        });
    }

    [Fact]
    public void HalfAPictureOfAKilledGameIsRemoved()
    {
        var (old, fresh) = (Path.Combine(_folder, "A1.0f"), Path.Combine(_folder, "B2.0f"));
        File.WriteAllBytes(old, new byte[9]);
        // Both files have the same content, so only their age can decide which one goes.
        File.WriteAllBytes(fresh, new byte[9]);
        File.SetLastWriteTimeUtc(old, DateTime.UtcNow.AddHours(-1));
        _ = new PictureStore(_folder);
        // Removal may still be running when the constructor returns, hence the wait of up to a
        // minute.
        Assert.True(SpinWait.SpinUntil(() => !File.Exists(old), TimeSpan.FromMinutes(1)));
        Assert.True(File.Exists(fresh));
    }

    [Fact]
    public void PicturesKeepTheirPixelsWhenTheyArePacked()
    {
        var reel = new Reel();
        var frames = Roster.Recipes["Hen"]().Frames(1).Select(frame => frame.Picture).ToArray();
        reel.Add(frames);
        var atlas = reel.Pack();
        for (var i = 0; i < frames.Length; i++)
        {
            // Regions come in the order in which the frames were added, so frame i is found at
            // region i, on whichever page that names.
            var (region, page) = (atlas.Regions[i], atlas.Pages[atlas.Regions[i].Page]);
            for (var line = 0; line < region.Height; line++)
                Assert.Equal(frames[i].Pixels.AsSpan(line * region.Width * 4, region.Width * 4), page.Pixels.AsSpan(((region.Y + line) * page.Width + region.X) * 4, region.Width * 4));
        }
    }
}
