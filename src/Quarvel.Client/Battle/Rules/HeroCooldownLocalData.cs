using Quarvel.Client.Platform;

namespace Quarvel.Client.Battle;

/// How often the hero and its skill were played in this battle.
public sealed class HeroCooldownLocalData
{
    public static HeroCooldownLocalData Now => Engine.Run.Get<HeroCooldownLocalData>();

    public int heroUseCount;
    public int skillUseCount;

    public bool GetHeroCooldownMode() => PlatformServicesProvider.Instance.RemoteConfigService?.GetIntValue(RemoteConfigKeys.HeroCooldown_RemoteConfigKey) == 1;
    public void ResetCount() => heroUseCount = skillUseCount = 0;
}
