namespace Quarvel.Sound.Tests;

public sealed class SoundBankTests : IDisposable
{
    readonly string folder = Path.Combine(Path.GetTempPath(), "quarvel-sounds-" + Guid.NewGuid().ToString("N"));

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public async Task GivesTheSameSoundRenderedFromDiskAndOnABrokenDisk()
    {
        var rendered = await new SoundBank(folder).Effect("pack-open", 1);
        var file = Assert.Single(Directory.GetFiles(folder));
        var kept = await new SoundBank(folder).Effect("pack-open", 1);

        File.WriteAllBytes(file, File.ReadAllBytes(file)[..^100]);
        var mended = await new SoundBank(folder).Effect("pack-open", 1);
        var homeless = await new SoundBank(file).Effect("pack-open", 1);

        Assert.Equal(2, rendered.Channels);
        Assert.InRange(rendered.Seconds, 0.5, 5);
        foreach (var other in new[] { kept, mended, homeless })
        {
            Assert.Equal(rendered.Channels, other.Channels);
            Assert.Equal(rendered.Pcm, other.Pcm);
        }
    }

    [Fact]
    public async Task TakesWhatIsOnDiskOnlyFromItsOwnBuild()
    {
        var bank = new SoundBank(folder);
        var rendered = await bank.Effect("tap");
        var file = Assert.Single(Directory.GetFiles(folder));
        var bytes = File.ReadAllBytes(file);
        bytes[^1] ^= 1;
        File.WriteAllBytes(file, bytes);
        Assert.NotEqual(rendered.Pcm, (await bank.Effect("tap")).Pcm);

        bytes[0] ^= 1;
        File.WriteAllBytes(file, bytes);
        Assert.Equal(rendered.Pcm, (await bank.Effect("tap")).Pcm);
    }
}
