namespace Quarvel.Client.App;

/// Gives something on the screen a sound of its own.
public class GameUiSound : Component
{
    public SoundId _soundId;
    public bool _isLoop;

    public void PlaySound() => GameSingleton.Instance.SoundToolManager.PlaySound(_soundId, _isLoop);
}
