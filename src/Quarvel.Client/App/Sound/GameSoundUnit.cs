using System.Collections;
using System.Numerics;

namespace Quarvel.Client.App;

/// Plays one sound and goes back to the pool when it has been heard. A looping one plays until somebody stops it.
public sealed class GameSoundUnit : Component
{
    private const float FadeTime = 0.5f;

    /// Few may play the same sound, so nobody keeps his place for long after he was heard.
    private const float ShortestLife = 0.25f, LongestLife = 5;

    /// The output still has the last moments of a sound when its time is over.
    private const float OutputLag = 0.1f;

    /// At the field's edge a sound is still heard on both sides.
    private const float FieldEdge = 3.6f, WidestPan = 0.6f;

    private readonly Scheduler _tasks = new();
    private AudioSource _audioSource = null!;
    private float _volume;
    private bool _isMusic, _standsOut;

    public int soundId { get; private set; }
    public bool isLoop { get; private set; }

    protected override void OnCreated() => _audioSource = Owner.GetOrAdd<AudioSource>();

    /// Whoever had it before may have been muted, or stood elsewhere.
    protected override void OnEnabled()
    {
        (_audioSource.Mute, _audioSource.Pan, _audioSource.Pitch) = (false, 0, 0);
        _standsOut = false;
    }

    protected override void OnUpdate() => Adjust();

    protected override void OnDisabled() => _tasks.StopAll();

    /// False when neither the sound nor the other one exists.
    public bool Play(int soundId, float volume, bool loop, bool effectFadeOut, int fallback = 0, float delay = 0)
    {
        var sounds = GameSingleton.Instance.SoundToolManager;
        if ((sounds.GetAudioClip(soundId) ?? sounds.GetAudioClip(fallback)) is not { } clip) return false;
        (this.soundId, isLoop) = (soundId, loop);
        _isMusic = effectFadeOut;
        _tasks.StopAll();
        if (effectFadeOut)
        {
            _tasks.Run(FadeTo(clip, volume));
            return true;
        }
        // Only jingles and great moments are in stereo.
        if (clip.Channels > 1) sounds.HushMusic(delay + clip.Length);
        Start(clip, volume, delay);
        return true;
    }

    public void FadeOut()
    {
        _tasks.StopAll();
        _tasks.Run(FadeTo(null, 0));
    }

    /// Heard left or right, where it happens on the field.
    public GameSoundUnit At(Vector3 position)
    {
        _audioSource.Pan = Math.Clamp(position.X / FieldEdge, -1, 1) * WidestPan;
        return this;
    }

    /// A little higher or lower each time, by at most so many octaves.
    public GameSoundUnit Vary(float octaves)
    {
        _audioSource.Pitch = (Random.Shared.NextSingle() * 2 - 1) * octaves;
        return this;
    }

    /// Higher by so many octaves.
    public GameSoundUnit Raise(float octaves)
    {
        _audioSource.Pitch = octaves;
        return this;
    }

    /// All others step back for it.
    public void StandOut()
    {
        _standsOut = true;
        GameSingleton.Instance.SoundToolManager.HushOthers();
    }

    /// Switched on again it is heard from the next sound on.
    public void SetEnable(bool isEnable)
    {
        _audioSource.Mute = !isEnable;
        if (!isEnable) _audioSource.Pause();
    }

    public void Stop()
    {
        GameSingleton.Instance.SoundToolManager.SoundService.OnRemoveSoundUnit(this);
        Pool.Recycle(Owner);
    }

    private void Start(AudioClip clip, float volume, float delay)
    {
        (_audioSource.Clip, _audioSource.Loop, _volume) = (clip, isLoop, volume);
        Adjust();
        _audioSource.PlayDelayed(delay);
        if (!isLoop) _tasks.CallAfter(Math.Clamp(clip.Length + delay + OutputLag, ShortestLife, LongestLife), Stop);
    }

    private void Adjust()
    {
        var sounds = GameSingleton.Instance.SoundToolManager;
        _audioSource.Volume = _volume * (_standsOut ? 1 : _isMusic ? sounds.MusicPresence : sounds.Presence);
    }

    /// The old piece goes before the new one comes; one that plays already goes on.
    private IEnumerator FadeTo(AudioClip? clip, float volume)
    {
        if (_audioSource.IsPlaying && _audioSource.Clip != clip) yield return _tasks.Run(Turn(0));
        if (clip is null)
        {
            _audioSource.Stop();
            yield break;
        }
        if (!_audioSource.IsPlaying || _audioSource.Clip != clip) Start(clip, 0, 0);
        yield return _tasks.Run(Turn(volume));
    }

    private IEnumerator Turn(float volume)
    {
        for (var (from, passed) = (_volume, 0f); passed < FadeTime; passed += Time.UnscaledDelta)
        {
            _volume = float.Lerp(from, volume, passed / FadeTime);
            yield return null;
        }
        _volume = volume;
    }
}
