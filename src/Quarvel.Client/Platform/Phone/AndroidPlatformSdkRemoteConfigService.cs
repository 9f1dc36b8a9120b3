using System.Globalization;
using Quarvel.Client.App;

namespace Quarvel.Client.Platform;

/// The operators' values. What they didn't set is off, 0 or empty, and so is everything until they are fetched.
public sealed class AndroidPlatformSdkRemoteConfigService : IRemoteConfigService
{
    private const float Pause = 10;

    /// What holds where operators set nothing. Those called test are for trying out whether their values arrive.
    private static readonly Dictionary<string, string> Defaults = new()
    {
        ["test_string"] = "String Testttt", ["test_int"] = "88", ["test_float"] = "99.99", ["test_bool"] = "false", ["key_enable_quest"] = "false",
    };

    private readonly IOperatorsValues _values = IPhone.Here!.OperatorsValues;
    private bool remoteConfigInitialized;

    public AndroidPlatformSdkRemoteConfigService() => InitAndSetDefaultValue();

    public void InitAndSetDefaultValue()
    {
        remoteConfigInitialized = false;
        FetchData();
    }

    /// Nobody is signed in without them, so it is tried until it works.
    public void FetchData() => _values.Fetch(isFetched =>
    {
        LogMessage.Log("Remote config fetched: " + isFetched);
        if (isFetched) remoteConfigInitialized = true;
        else Timers.AfterRealSeconds(Pause, FetchData);
    });

    public int GetIntValue(string key) => long.TryParse(GetStringValue(key), CultureInfo.InvariantCulture, out var value) ? unchecked((int)value) : 0;
    public string GetStringValue(string key) => _values.Find(key) ?? Defaults.GetValueOrDefault(key, "");
    public bool GetBoolValue(string key) => bool.TryParse(GetStringValue(key), out var value) && value;
    public bool IsReady() => remoteConfigInitialized;
}
