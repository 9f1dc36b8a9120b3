using Quarvel.Client.App;
using Quarvel.Client.Platform;

namespace Quarvel.Client.Battle;

/// The player switched the battle's emoji chat on or off.
public readonly record struct OnChatSettingChanged(bool isEnable);

/// Switches of the battle's screens that outlive one battle.
public sealed class GameplayCacheData
{
    private const int DevelopersMatchMakingTime = 9;

    public static GameplayCacheData Now => Engine.Run.Get<GameplayCacheData>();

    public bool chatSettingEnable = true;
    public GameState gameState;
    public bool isLastBattleEnoughKey = true;

    public bool GetChatSetting() => chatSettingEnable;

    public void SwitchChatSetting()
    {
        LogMessage.Log("Gameplay chat setting change to " + !chatSettingEnable);
        ChangeChatSetting(!chatSettingEnable);
    }

    public void ChangeChatSetting(bool value)
    {
        chatSettingEnable = value;
        MessageBus.Publish(new OnChatSettingChanged(value));
    }

    /// Seconds that a search for an opponent may take.
    public int GetMatchMakingTime()
    {
        var time = GameSingleton.Instance.GameConfigManager.platformData.devBranch
            ? DevelopersMatchMakingTime
            : PlatformServicesProvider.Instance.RemoteConfigService?.GetIntValue(MarketingConfig.KEY_MATCH_MAKING_TIME) ?? 0;
        LogMessage.Log("S321: Match making time = " + time);
        return time;
    }
}
