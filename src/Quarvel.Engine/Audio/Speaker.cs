using Microsoft.Xna.Framework.Audio;

namespace Quarvel.Engine;

/// The sound output. Without one the game plays on in silence.
internal static class Speaker
{
    public static bool IsOpen { get; private set; }

    /// Takes a moment, so that it runs beside the first frames.
    public static void Open() => Task.Run(() => Try(() =>
    {
        SoundEffect.Initialize();
        IsOpen = true;
    }));

    public static void Silence(bool silent)
    {
        if (IsOpen) SoundEffect.MasterVolume = silent ? 0 : 1;
    }

    /// Null when nothing can be heard: no device, or too many sounds at once.
    public static SoundEffectInstance? Play(AudioClip clip, Action<SoundEffectInstance> set)
    {
        SoundEffectInstance? sound = null;
        Try(() =>
        {
            sound = clip.Open();
            set(sound);
            sound.Play();
        });
        return sound;
    }

    /// Whatever the output refuses is only not heard.
    public static void Try(Action act)
    {
        try { act(); }
        catch (InstancePlayLimitException) { }
        catch (Exception failure) when (failure is NoAudioHardwareException or DllNotFoundException or TypeInitializationException)
        {
            IsOpen = false;
            Log.Info("There is no sound device, so the game plays silently.");
        }
        catch (Exception failure) { Log.Error("The sound output", failure); }
    }
}
