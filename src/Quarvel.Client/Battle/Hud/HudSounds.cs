/*
 * Plays a short sound by name if sound is on: the clip loads in the background, then a pooled unit
 * plays it and goes back by timer.
 */
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// Sounds of the battle's controls that no sheet names.
internal static class HudSounds
{
    private const float Rest = 0.3f;

    public static void Play(string name)
    {
        if (!GameSingleton.Instance.SoundToolManager.isSoundOn) return;
        Resources.LoadInBackground<AudioClip>("SFX/Sound/" + name).OnDone(clip =>
        {
            if (clip is null || Pool.Spawn(Build) is not { } unit) return;
            var source = unit.Get<AudioSource>()!;
            source.Clip = clip;
            source.Play();
            // The delay keeps the unit out of the pool while it plays: a clip of 1.2 seconds holds
            // it for 1.5.
            Pool.Recycle(unit, clip.Length + Rest);
        });
    }

    private static SceneObject Build()
    {
        var unit = new SceneObject("HudSound");
        unit.Add<AudioSource>();
        return unit;
    }
}
