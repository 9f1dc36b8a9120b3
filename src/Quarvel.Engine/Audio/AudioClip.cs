using Microsoft.Xna.Framework.Audio;

namespace Quarvel.Engine;

/// <summary>A sound in 16-bit samples, left and right in turn when there are two channels.</summary>
public sealed class AudioClip
{
    private readonly byte[] _samples = [];
    private SoundEffect? _effect;

    public AudioClip(byte[] samples, int rate = 44100, int channels = 2)
    {
        (_samples, Rate, Channels) = (samples, rate, channels);
        Length = samples.Length / 2f / channels / rate;
    }

    /// <summary>Music without an end: whenever the output runs short, it asks for the next piece.</summary>
    public AudioClip(Action<byte[]> fill, int rate = 44100, int channels = 2) => (Fill, Rate, Channels, Length) = (fill, rate, channels, float.PositiveInfinity);

    public string Name { get; init; } = "";
    public int Rate { get; }
    public int Channels { get; }

    /// <summary>In seconds.</summary>
    public float Length { get; }

    internal Action<byte[]>? Fill { get; }

    internal SoundEffectInstance Open()
    {
        var channels = (AudioChannels)Channels;
        if (Fill is null) return (_effect ??= new(_samples, Rate, channels)).CreateInstance();
        var stream = new DynamicSoundEffectInstance(Rate, channels);
        var piece = new byte[Rate / 10 * Channels * 2];
        stream.BufferNeeded += (_, _) =>
        {
            while (stream.PendingBufferCount < 4)
            {
                Fill(piece);
                stream.SubmitBuffer(piece);
            }
        };
        return stream;
    }
}
