using Quarvel.Client.Net;
using Quarvel.Client.Platform;

namespace Quarvel.Client.Tutorial;

public static class TutorialSwitches
{
    extension(TutorialLocalData lessons)
    {
        public bool IsStep99Enable() => PlatformServicesProvider.Instance.RemoteConfigService?.GetBoolValue(MarketingConfig.KEY_ENABLE_TUT_STEP_LOGIN) ?? false;
    }
}
