using System.Globalization;
using Quarvel.Client.Net;

namespace Quarvel.Client.Platform;

public static class TutorialSwitches
{
    extension(TutorialLocalData lessons)
    {
        public bool IsStep99Enable() => PlatformServicesProvider.Instance.RemoteConfigService?.GetBoolValue(MarketingConfig.KEY_ENABLE_TUT_STEP_LOGIN) ?? false;
    }

    extension(TutorialManager lessons)
    {
        /// Nobody's lessons change while he learns.
        public void ChooseSeries(IRemoteConfigService remote)
        {
            if (lessons.IsFirstOpen() && int.TryParse(remote.GetStringValue(RemoteConfigKeys.TutVersion), CultureInfo.InvariantCulture, out var version)) lessons.SetMode(version);
        }
    }
}
