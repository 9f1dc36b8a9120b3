namespace Quarvel.Client.App;

/// <summary>Gives something on the screen a sound of its own.</summary>
public class GameUiSound : Component
{
    public SoundId _soundId;
    public bool _isLoop;

    public void PlaySound() => GameSingleton.Instance.SoundToolManager.PlaySound(_soundId, _isLoop);
}
