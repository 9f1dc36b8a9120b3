/*
 * Plays one clip on an object of its own and then gives the object back to the Pool. Make builds
 * the object, and Play starts the sound and plans its end.
 */
namespace Quarvel.Client.DevTools;

/// Lives for one sound.
public sealed class AudioSourcesUnit : Component
{
    private AudioSource audioSource = null!;

    public static SceneObject Make()
    {
        var unit = new SceneObject("AudioSourcesUnit");
        unit.Add<AudioSourcesUnit>();
        return unit;
    }

    protected override void OnCreated() => audioSource = Owner.GetOrAdd<AudioSource>();

    public void UpdateSetting() => audioSource.Volume = SimpleSoundManager.Instance.isSoundOn ? SimpleSoundManager.Volume.volumeGameplayUnit : 0;

    public void Play(AudioClip clip, float duration)
    {
        UpdateSetting();
        audioSource.Clip = clip;
        audioSource.Play();
        // `duration` ends the unit, not the clip's length. It leaves the manager's list first, so
        // the manager no longer holds it once the Pool can hand it out again.
        CallAfter(duration, () =>
        {
            SimpleSoundManager.Instance.RemoveFromList(this);
            Pool.Recycle(Owner);
        });
    }
}
