namespace Quarvel.Client.App;

// Each tells that a setting has just been stored.
public sealed class OnNotchSettingChanged;
public sealed class OnMusicSettingChange;
public sealed class OnSoundSettingChange;
public sealed class OnLocalizeSettingChange;
public readonly struct OnRegionSettingChange;
