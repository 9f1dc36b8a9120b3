using Microsoft.Xna.Framework.Audio;

namespace Quarvel.Engine;

/// Plays one sound at a time. It keeps its own time, so that it ends at the same moment without a sound device.
public sealed class AudioSource : Component
{
    private SoundEffectInstance? _sound;
    private double _at, _wait;
    private bool _isOpen, _isHeard;

    public AudioClip? Clip { get; set; }
    public bool Loop { get; set; }

    public float Volume { get; set { field = value; Adjust(); } } = 1;
    public bool Mute { get; set { field = value; Adjust(); } }

    /// From -1, left, to 1, right.
    public float Pan { get; set { field = value; Adjust(); } }

    /// In octaves, from -1 to 1.
    public float Pitch { get; set { field = value; Adjust(); } }

    public bool IsPaused { get; private set; }
    public bool IsPlaying => _isOpen && !IsPaused;

    /// From the start, or on from a pause.
    public void Play()
    {
        if (_isOpen && IsPaused)
        {
            IsPaused = false;
            Speaker.Try(() => _sound?.Resume());
            return;
        }
        PlayDelayed(0);
    }

    public void PlayDelayed(float seconds)
    {
        Stop();
        if (Clip is null || !IsRunning) return;
        (_isOpen, _at, _wait) = (true, 0, seconds);
        if (seconds <= 0) Begin();
    }

    public void Pause()
    {
        if (!IsPlaying) return;
        IsPaused = true;
        Speaker.Try(() => _sound?.Pause());
    }

    public void Stop()
    {
        (_isOpen, IsPaused, _isHeard) = (false, false, false);
        if (_sound is { } heard) Speaker.Try(heard.Dispose);
        _sound = null;
    }

    protected override void OnUpdate()
    {
        // The output still has the last moments of a sound when its time is over.
        if (!_isOpen && _sound is { State: SoundState.Stopped }) Stop();
        if (!IsPlaying || Clip is null) return;
        if (_wait > 0)
        {
            _wait -= Time.UnscaledDelta;
            if (_wait <= 0) Begin();
            return;
        }
        if (!_isHeard) Begin();
        _at += Time.UnscaledDelta * Math.Pow(2, Pitch);
        if (!Loop && _at >= Clip.Length) _isOpen = false;
    }

    protected override void OnDisabled() => Stop();

    /// Music may begin before the output is ready; then it is tried again.
    private void Begin()
    {
        _isHeard = Speaker.IsOpen;
        if (_isHeard) _sound = Speaker.Play(Clip!, Set);
    }

    private void Adjust()
    {
        if (_sound is { } heard) Speaker.Try(() => Set(heard));
    }

    private void Set(SoundEffectInstance sound)
    {
        if (sound is not DynamicSoundEffectInstance && sound.State == SoundState.Stopped) sound.IsLooped = Loop;
        sound.Volume = Mute ? 0 : Math.Clamp(Volume, 0, 1);
        sound.Pan = Math.Clamp(Pan, -1, 1);
        sound.Pitch = Math.Clamp(Pitch, -1, 1);
    }
}
