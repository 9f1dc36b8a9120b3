/*
 * Loops the music of the lobby or of the battle and changes it when a LoadSceneEvent arrives. Play
 * stops the running fade and starts FadeTo, which lowers the volume, swaps the clip and raises the
 * volume again.
 */
using System.Collections;
using Quarvel.Client.App;

namespace Quarvel.Client.DevTools;

/// Fades from one scene's music to the next one's.
public sealed class BackgroundMusicPlayer : Component
{
    private const float Silence = 0.05f;

    public AudioClip? lobbyBGM, gameplayBGM;

    private AudioSource audioSource = null!;
    private IDisposable? _scenes;
    private Routine? _fade;

    private static float OriginVolume => SimpleSoundManager.Instance.isMusicOn ? SimpleSoundManager.Volume.volumeBGM : 0;

    protected override void OnCreated()
    {
        audioSource = Owner.GetOrAdd<AudioSource>();
        audioSource.Loop = true;
        _scenes = MessageBus.Subscribe<LoadSceneEvent>(load => Play(load.sceneName));
    }

    /// <summary>
    /// Without this the bus would go on calling a destroyed player.
    /// </summary>
    protected override void OnDestroyed() => _scenes?.Dispose();

    public void UpdateSetting() => audioSource.Volume = OriginVolume;

    public void Play(SceneName scene)
    {
        UpdateSetting();
        // Two fades at once would pull the volume in opposite directions. Scenes other than these
        // two start no fade.
        _fade?.Stop();
        if (scene is SceneName.Gameplay or SceneName.LobbyScene) _fade = Run(FadeTo(scene == SceneName.Gameplay ? gameplayBGM : lobbyBGM));
    }

    public void Stop()
    {
        _fade?.Stop();
        audioSource.Stop();
    }

    private IEnumerator FadeTo(AudioClip? music)
    {
        if (!SimpleSoundManager.Instance.isMusicOn) yield break;
        for (; audioSource.IsPlaying && audioSource.Volume > Silence; audioSource.Volume -= Time.Delta * SimpleSoundManager.Volume.fadeSpeed) yield return null;
        audioSource.Clip = music;
        audioSource.Play();
        // The goal is read anew each frame. If nothing was playing before, the volume is already
        // there and the music starts without a fade.
        for (; audioSource.Volume < OriginVolume; audioSource.Volume += Time.Delta * SimpleSoundManager.Volume.fadeSpeed) yield return null;
    }
}
