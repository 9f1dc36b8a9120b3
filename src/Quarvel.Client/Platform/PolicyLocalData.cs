namespace Quarvel.Client.Platform;

/// Whether the player accepted the terms and the privacy policy.
public sealed class PolicyLocalData
{
    public static PolicyLocalData Now => Engine.Run.Get<PolicyLocalData>();

    public bool IsFunctionEnable() => PlatformServicesProvider.Instance.RemoteConfigService?.GetBoolValue(MarketingConfig.KEY_FUNCTION_ASK_POLICY) ?? false;
    public bool IsUserNotAcceptPolicyYet() => Preferences.GetInt(MarketingConfig.KEY_PRIVACY_ACCEPT) == 0;
    public void SetUserAcceptPolicy() => Preferences.SetInt(MarketingConfig.KEY_PRIVACY_ACCEPT, 1);
}

/// The player has to accept the terms before the game goes on; the popup's answer passes `LoginCondition.AcceptPolicy`.
public readonly struct RequestPolicyAcceptance;
