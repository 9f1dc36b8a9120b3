using Quarvel.Client.App;

namespace Quarvel.Client.Platform;

/// The values of the game as players get it: the developers' answers, but for those that would spoil it.
public sealed class LocalRemoteConfigService(IRemoteConfigService others) : IRemoteConfigService
{
    private const int FilmsADay = 12;

    /// Whoever had no time for stars isn't asked again after his next victory.
    private const int WinsUntilAskedAgain = 4;

    /// Long enough for two who search at about the same time.
    private const int SecondsAmongPeople = 6;

    public int GetIntValue(string key) => key switch
    {
        MarketingConfig.KEY_MAX_ADS_PER_DAY => FilmsADay,
        MarketingConfig.KEY_MATCH_MAKING_TIME when !GameInternetConnection.HasServerInside => SecondsAmongPeople,
        RemoteConfigKeys.RATEGAME_NORMAL_WIN_COUNT => WinsUntilAskedAgain,
        RemoteConfigKeys.ARENA_UNLOCK_PLAYGROUND_KEY => GameSingleton.Instance.GameConfigManager.ConstantsConfig.Arenaunlockcasualmode,
        _ => others.GetIntValue(key),
    };

    /// Nobody is offered a sign-in that can't work here.
    public bool GetBoolValue(string key) => key != MarketingConfig.KEY_ENABLE_TUT_STEP_LOGIN && others.GetBoolValue(key);

    public string GetStringValue(string key) => others.GetStringValue(key);
    public void InitAndSetDefaultValue() => others.InitAndSetDefaultValue();
    public void FetchData() => others.FetchData();
    public bool IsReady() => others.IsReady();
}
