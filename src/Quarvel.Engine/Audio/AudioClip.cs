using Microsoft.Xna.Framework.Audio;

namespace Quarvel.Engine;

/// A sound in 16-bit samples, left and right in turn when there are two channels.
public sealed class AudioClip
{
    /// Until the output has them.
    private byte[] _samples = [];
    private readonly Action<byte[]>? _fill;
    private SoundEffect? _effect;
    private bool _isBroken;

    public AudioClip(byte[] samples, int rate = 44100, int channels = 2)
    {
        (_samples, Rate, Channels) = (samples, rate, channels);
        Length = samples.Length / 2f / channels / rate;
    }

    /// Music without an end: whenever the output runs short, it asks for the next piece.
    public AudioClip(Action<byte[]> fill) => (_fill, Rate, Channels, Length) = (fill, 44100, 2, float.PositiveInfinity);

    public string Name { get; init; } = "";
    public int Rate { get; }
    public int Channels { get; }

    /// In seconds.
    public float Length { get; }

    internal SoundEffectInstance Open()
    {
        var channels = (AudioChannels)Channels;
        if (_fill is null)
        {
            _effect ??= new(_samples, Rate, channels);
            _samples = [];
            return _effect.CreateInstance();
        }
        var stream = new DynamicSoundEffectInstance(Rate, channels);
        var next = Task.Run(Unpack);
        stream.BufferNeeded += (_, _) =>
        {
            // Only who has nothing left waits.
            while (stream.PendingBufferCount < 4 && (next.IsCompleted || stream.PendingBufferCount == 0))
            {
                foreach (var piece in next.Result) stream.SubmitBuffer(piece);
                next = Task.Run(Unpack);
            }
        };
        return stream;
    }

    /// Music comes from the disk, and takes longer to unpack than a frame has: workers are always ahead.
    private byte[][] Unpack()
    {
        byte[][] pieces = [new byte[Rate / 10 * Channels * 2], new byte[Rate / 10 * Channels * 2]];
        lock (_fill!)
            foreach (var piece in pieces) Continue(piece);
        return pieces;
    }

    /// The next piece of endless music. The output asks outside of the game's frames, where a failure would end the game: music that fails once stays silent.
    public void Continue(byte[] piece)
    {
        try
        {
            if (!_isBroken) _fill!(piece);
        }
        catch (Exception failure)
        {
            _isBroken = true;
            Log.Error($"The music {Name} broke off", failure);
        }
        if (_isBroken) Array.Clear(piece);
    }
}
