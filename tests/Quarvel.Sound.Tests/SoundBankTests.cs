/*
 * Checks that SoundBank returns the same sound whether it renders it, reads it from its folder or
 * has no usable folder at all. Make and MakeTune go through the bank, while some tests use Shelf,
 * the storage on disk, directly. Each test works in a folder of its own that the bank or shelf
 * creates, and damages or ages files there between calls. A new bank is made for nearly every
 * step, so that nothing remembered in memory can hide what the disk gives.
 */
using System.Runtime.InteropServices;
using Quarvel.Sound.Music;
using Quarvel.Sound.Storage;

namespace Quarvel.Sound.Tests;

public sealed class SoundBankTests : IDisposable
{
    const string Pack = "SFX/Sound/UI_CardPack_Open";

    readonly string folder = Path.Combine(Path.GetTempPath(), "quarvel-sounds-" + Guid.NewGuid().ToString("N"));

    /// <summary>
    /// Delete throws if the folder is missing, so every test has to create a bank or shelf in it.
    /// </summary>
    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void GivesTheSameSoundRenderedFromDiskAndOnABrokenDisk()
    {
        var rendered = Make(folder);
        var file = Assert.Single(Directory.GetFiles(folder));
        var kept = Make(folder);

        File.WriteAllBytes(file, File.ReadAllBytes(file)[..^100]);
        var mended = Make(folder);
        // The path of an existing file is passed as the folder. No directory can be made there, so
        // this bank has to do without a disk.
        var homeless = Make(file);

        Assert.Equal(2, rendered.Channels);
        // Without this, silence from all four would pass as equal.
        Assert.Contains(rendered.Pcm, sample => sample != 0);
        foreach (var other in new[] { kept, mended, homeless })
        {
            Assert.Equal(rendered.Channels, other.Channels);
            Assert.Equal(rendered.Pcm, other.Pcm);
        }
    }

    [Fact]
    public void TakesWhatIsOnDiskOnlyFromItsOwnBuild()
    {
        var rendered = Make(folder);
        var file = Assert.Single(Directory.GetFiles(folder));
        var bytes = File.ReadAllBytes(file);
        var other = new SoundBank(folder).Make("SFX/Sound/UI_Click_Tab")!;
        File.Copy(Directory.GetFiles(folder).Single(found => found != file), file, overwrite: true);
        // Getting the other sound under this name proves that the bank really reads the file, so
        // the cases below are not passed by rendering each time.
        Assert.Equal(other.Pcm, Make(folder).Pcm);

        // Another build, lengths out of all measure, a wrong sample.
        foreach (var place in new[] { 0, 55, bytes.Length - 9 })
        {
            byte[] damaged = [.. bytes];
            // Flipping seven bits changes the byte whatever it was.
            damaged[place] ^= 0x7F;
            File.WriteAllBytes(file, damaged);
            Assert.Equal(rendered.Pcm, Make(folder).Pcm);
            // The damaged file must also be replaced by the same bytes as before, not just be
            // passed over.
            Assert.Equal(bytes, File.ReadAllBytes(file));
        }
    }

    [Theory]
    [InlineData(1, 1.0)]
    [InlineData(2, 1.0)]
    [InlineData(2, 0.01)]
    [InlineData(2, 0.0)]
    public void KeepsEverySampleWhateverTheSound(int channels, double loudness)
    {
        var luck = new Random(1);
        // Each 500 samples begin with 250 of noise, followed by 250 that leap between the lowest
        // and highest value, three and four in turn. Loudness 0.01 gives small numbers and 0 gives
        // pure silence.
        var samples = Enumerable.Range(0, 9001 * channels).Select(i => (short)(loudness * (i % 500 < 250 ? luck.Next(short.MinValue, short.MaxValue + 1) : i % 7 < 3 ? short.MinValue : short.MaxValue)));
        var recording = new Recording(MemoryMarshal.AsBytes<short>(samples.ToArray()).ToArray(), channels);
        var shelf = new Shelf(folder);
        shelf.Put("noise", [recording]);
        // The fallback throws, so a recording that the shelf fails to find can't be quietly made
        // again.
        var kept = shelf.Take("noise", () => throw new InvalidOperationException("It is not there."));
        Assert.Equal(channels, kept.Channels);
        Assert.Equal(recording.Pcm, kept.Pcm);
    }

    [Fact]
    public void KeepsYesterdaysSoundsAndThrowsHalfOnesAway()
    {
        Make(folder);
        var file = Assert.Single(Directory.GetFiles(folder));
        var draft = file + ".half";
        File.WriteAllText(draft, "");
        // Both files are made equally old, so that age alone can't explain why only the draft
        // goes.
        foreach (var old in new[] { file, draft })
            File.SetLastWriteTimeUtc(old, DateTime.UtcNow.AddDays(-1));

        // Creating the shelf is what clears the folder.
        _ = new Shelf(folder);
        Assert.Equal([file], Directory.GetFiles(folder));
    }

    [Fact]
    public void StreamsATuneFromDiskAsFromMemory()
    {
        byte[] Start(string place)
        {
            using var mix = new SoundBank(place).MakeTune("SFX/Sound/Music_Bg_FindMatch")!;
            return Beginning(mix);
        }

        var first = Start(folder);
        Assert.Equal(first, Start(folder));
        // A file in place of a folder again leaves the tune without a disk.
        Assert.Equal(first, Start(Directory.GetFiles(folder)[0]));
    }

    [Fact]
    public void GivesEachWorkerTheTuneItAskedFor()
    {
        string[] tunes = ["SFX/Sound/Music_Bg_FindMatch", "SFX/Sound/Music_Bg_GamePlay_BurnDown"];
        var bank = new SoundBank(folder);
        var mixes = new LayerMix[60];
        // Even places ask for the first tune and odd ones for the second, all from one bank at
        // once, so a mix-up between workers shows as a wrong beginning.
        Parallel.For(0, mixes.Length, i => (mixes[i] = bank.MakeTune(tunes[i % 2])!).Prepare());

        var beginnings = mixes.Select(Beginning).ToArray();
        foreach (var mix in mixes)
            mix.Dispose();
        Assert.NotEqual(beginnings[0], beginnings[1]);
        for (var i = 2; i < mixes.Length; i++)
            Assert.Equal(beginnings[i % 2], beginnings[i]);
    }

    /// Silent until it is rendered.
    static byte[] Beginning(LayerMix mix)
    {
        var buffer = new byte[400_000];
        Assert.True(SpinWait.SpinUntil(() =>
        {
            // Each try overwrites the whole buffer. The comparisons need the tune to stand still
            // while it is silent, or the result would depend on how long rendering took.
            mix.Fill(buffer);
            return buffer.AsSpan().ContainsAnyExcept((byte)0);
        }, TimeSpan.FromMinutes(3)));
        return buffer;
    }

    static Recording Make(string folder) => new SoundBank(folder).Make(Pack)!;
}
