namespace Quarvel.Client.Platform;

/// Switches, limits and delays that operators change without a new build.
public interface IRemoteConfigService
{
    void InitAndSetDefaultValue();
    void FetchData();
    int GetIntValue(string key);
    string GetStringValue(string key);
    bool GetBoolValue(string key);

    /// The values have been fetched.
    bool IsReady();
}
