/*
 * Looks for a recording under each sound path asked for and leaves the rest to the base loader. A
 * file that is found goes to Resources with Place before its name; the handler registered by the
 * constructor cuts that off again and decodes the file. MP3 goes through NLayer and WAV is taken
 * apart here, and both end as 16-bit samples.
 */
using System.Buffers.Binary;
using System.Runtime.InteropServices;
using NLayer;
using Quarvel.Client.App;

namespace Quarvel.Client.DevTools;

/// Takes recordings from a folder in place of the game's own sounds, so that whoever designs one can hear it in the game: `Music_Bg_MainMenu.wav`, `Troop1001/TroopAttack_0.mp3`.
public sealed class StandaloneSoundLoader : GameSoundLoader
{
    private const string Place = "Recordings/", GameSound = "SFX/Sound/";

    /// <summary>
    /// The order counts: where both files exist, the .wav is taken.
    /// </summary>
    private static readonly string[] extensions = [".wav", ".mp3"];

    private readonly string _folder;

    public StandaloneSoundLoader(Scheduler timing, string folder) : base(timing)
    {
        _folder = folder;
        // That forgets the last ones, too.
        Resources.Register(Place, path => Read(path[Place.Length..]));
    }

    public override Loading<AudioClip> Load(string path) =>
        FindFile(path) is { } file ? Resources.LoadInBackground<AudioClip>(Place + file) : base.Load(path);

    /// <summary>
    /// `SFX/Sound/Troop1001/TroopAttack_0` is looked for as `Troop1001/TroopAttack_0.wav` in the
    /// folder, then as .mp3.
    /// </summary>
    private string? FindFile(string path) => extensions.Select(extension => Path.Combine(_folder, path.Replace(GameSound, "") + extension)).FirstOrDefault(File.Exists);

    private static AudioClip? Read(string file)
    {
        try
        {
            return file.EndsWith(".mp3") ? ReadMp3(file) : ReadWav(File.ReadAllBytes(file));
        }
        catch (Exception failure) when (failure is IOException or InvalidDataException or ArgumentException)
        {
            LogMessage.LogError($"{file} can't be heard: {failure.Message}");
            return null;
        }
    }

    private static AudioClip ReadMp3(string file)
    {
        using var music = new MpegFile(file);
        var (samples, piece) = (new List<short>(), new float[1 << 14]);
        // Reads until nothing more comes. Samples are clamped before the cast, as 1.2 would not
        // fit a short; it becomes 32767.
        for (int count; (count = music.ReadSamples(piece, 0, piece.Length)) > 0;)
            samples.AddRange(piece[..count].Select(sample => (short)(Math.Clamp(sample, -1, 1) * short.MaxValue)));
        return new(MemoryMarshal.AsBytes<short>(samples.ToArray()).ToArray(), music.SampleRate, music.Channels);
    }

    /// Its chunks may come in any order, with others between them.
    internal static AudioClip ReadWav(ReadOnlySpan<byte> file)
    {
        ReadOnlySpan<byte> form = default, samples = default;
        if (file.Length < 12 || !file[..4].SequenceEqual("RIFF"u8) || !file[8..12].SequenceEqual("WAVE"u8)) throw new InvalidDataException("this is no WAV file");
        for (file = file[12..]; file.Length >= 8;)
        {
            var name = file[..4];
            var length = BinaryPrimitives.ReadInt32LittleEndian(file[4..]);
            // A length above int.MaxValue reads as negative; what was found so far has to do.
            if (length < 0) break;
            // A chunk cut short gives what is there: 1000 bytes promised and 600 left make 600.
            var chunk = file.Slice(8, Math.Min(length, file.Length - 8));
            if (name.SequenceEqual("fmt "u8)) form = chunk;
            else if (name.SequenceEqual("data"u8)) samples = chunk;
            // Chunks are padded to even lengths, so one of 5 bytes takes 8 + 5 + 1 = 14. Min
            // allows for a missing last pad byte.
            file = file[Math.Min(8 + chunk.Length + chunk.Length % 2, file.Length)..];
        }
        // Byte 2 holds the channels and byte 14 the bits of a sample. A file without a format
        // chunk fails here too, by its length of 0.
        if (form.Length < 16 || form[14] != 16 || form[2] is not (1 or 2)) throw new InvalidDataException("it takes 16 bits, in mono or stereo");
        return new(samples.ToArray(), BinaryPrimitives.ReadInt32LittleEndian(form[4..]), form[2]);
    }
}
