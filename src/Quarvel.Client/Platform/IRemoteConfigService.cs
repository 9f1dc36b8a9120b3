namespace Quarvel.Client.Platform;

/// <summary>Switches, limits and delays that operators change without a new build.</summary>
public interface IRemoteConfigService
{
    void InitAndSetDefaultValue();
    void FetchData();
    int GetIntValue(string key);
    string GetStringValue(string key);
    bool GetBoolValue(string key);

    /// <summary>The values have been fetched.</summary>
    bool IsReady();
}
