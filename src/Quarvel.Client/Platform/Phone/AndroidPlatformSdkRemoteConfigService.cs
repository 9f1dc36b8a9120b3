using System.Globalization;
using Quarvel.Client.App;

namespace Quarvel.Client.Platform;

/// The operators' values. What they didn't set is off, 0 or empty, and so is everything until they are fetched.
public sealed class AndroidPlatformSdkRemoteConfigService : IRemoteConfigService
{
    private const float Pause = 10;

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

    public int GetIntValue(string key) => long.TryParse(_values.Find(key), CultureInfo.InvariantCulture, out var value) ? unchecked((int)value) : 0;
    public string GetStringValue(string key) => _values.Find(key) ?? "";
    public bool GetBoolValue(string key) => bool.TryParse(_values.Find(key), out var value) && value;
    public bool IsReady() => remoteConfigInitialized;
}
