using Quarvel.Client.App;

namespace Quarvel.Client.Social;

/// The switches of music and of all other sounds.
public sealed class SoundSettingGroup : Component
{
    public StatusButton music = null!, sound = null!;

    private readonly Bag _disposable = new();

    private static ReadWriteDataSetting Settings => GameSingleton.Instance.ReadWriteDataSetting;

    protected override void OnCreated() => MessageBus.Subscribe<OnLocalizeSettingChange>(_ => RefreshStatus()).AddTo(_disposable);
    protected override void OnDestroyed() => _disposable.Dispose();

    public void RefreshStatus()
    {
        music.Refresh(Settings.GetMusicSetting());
        sound.Refresh(Settings.GetSoundSetting());
    }

    public void ButtonMusic_OnClick()
    {
        var isOn = !Settings.GetMusicSetting();
        Settings.SetMusicSetting(isOn ? 1 : 0);
        music.Refresh(isOn);
    }

    public void ButtonSound_OnClick()
    {
        var isOn = !Settings.GetSoundSetting();
        Settings.SetSoundSetting(isOn ? 1 : 0);
        sound.Refresh(isOn);
    }
}
