using Quarvel.Client.Net;

namespace Quarvel.Client.Platform;

public static class TutorialSwitches
{
    extension(TutorialLocalData lessons)
    {
        public bool IsStep99Enable() => PlatformServicesProvider.Instance.RemoteConfigService?.GetBoolValue(MarketingConfig.KEY_ENABLE_TUT_STEP_LOGIN) ?? false;
    }
}
