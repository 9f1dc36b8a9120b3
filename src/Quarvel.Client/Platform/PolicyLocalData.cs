namespace Quarvel.Client.Platform;

/// <summary>Whether the player accepted the terms and the privacy policy.</summary>
public sealed class PolicyLocalData
{
    public bool IsFunctionEnable() => PlatformServicesProvider.Instance.RemoteConfigService?.GetBoolValue(MarketingConfig.KEY_FUNCTION_ASK_POLICY) ?? false;
    public bool IsUserNotAcceptPolicyYet() => Preferences.GetInt(MarketingConfig.KEY_PRIVACY_ACCEPT) == 0;
    public void SetUserAcceptPolicy() => Preferences.SetInt(MarketingConfig.KEY_PRIVACY_ACCEPT, 1);
}

/// <summary>The player has to accept the terms before the game goes on; the popup's answer passes <see cref="LoginCondition.AcceptPolicy"/>.</summary>
public readonly struct RequestPolicyAcceptance;
