/*
 * Answers remote config questions from fixed values, without a network. Construction fills the
 * strings and starts a pretended fetch, after which IsReady turns true. The getters don't wait for
 * that, so values can be read earlier.
 */
using Quarvel.Client.App;

namespace Quarvel.Client.Platform;

/// Everything on, with values good for a game on the desktop.
public sealed class DummyRemoteConfigService : IRemoteConfigService
{
    /// <summary>
    /// Field initializers run before the constructor's body, so the scheduler is there when
    /// FetchData needs it.
    /// </summary>
    private readonly Scheduler _workTiming = MyCommonTiming.Instance.GetCommonTiming();
    private Dictionary<string, string> dummyData = [];
    private bool remoteConfigInitialized;

    public DummyRemoteConfigService() => InitAndSetDefaultValue();

    public void InitAndSetDefaultValue()
    {
        LogMessage.Log("Remote config of the desktop starts");
        dummyData = new()
        {
            ["generalOfferList_key"] = "[0,1,2,3]",
            ["generalPromoList_key"] = "[0,1,2,3]",
            ["customOfferList_key"] = "",
            ["customPromoList_key"] = "",
            [RemoteConfigKeys.KEY_IP_SERVER] = "127.0.0.1",
        };
        // Cleared before the fetch starts, so that a repeated start reports not ready until a
        // callback runs.
        remoteConfigInitialized = false;
        FetchData();
    }

    public void FetchData() => _workTiming.CallAfter(2, () =>
    {
        remoteConfigInitialized = true;
        LogMessage.Log("Remote config of the desktop is ready");
    });

    /// <summary>
    /// Keys without a case get 1, such as KEY_MAX_ADS_PER_DAY, for which LocalRemoteConfigService
    /// answers 12 itself.
    /// </summary>
    public int GetIntValue(string key) => key switch
    {
        MarketingConfig.KEY_TIMEOUT_OPEN_CARD_PACK => 6,
        RemoteConfigKeys.RATEGAME_FIRST_WIN_COUNT => 4,
        MarketingConfig.KEY_TIMEDELAY_ADREWARD_KEY => 120,
        _ => 1,
    };

    public string GetStringValue(string key) => dummyData.GetValueOrDefault(key, "Test Value");

    public bool GetBoolValue(string key) => true;

    public bool IsReady() => remoteConfigInitialized;
}
