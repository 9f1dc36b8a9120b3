using Quarvel.Client.App;

namespace Quarvel.Client.Platform;

/// What this room adds to the hubs that everybody uses.
public static class PlatformExtras
{
    extension(CacheTool)
    {
        public static ShopAnalyticsLocalData shopAnalyticsLocalData => Run.Get<ShopAnalyticsLocalData>();
        public static UserLoginLocalData userLoginLocalData => Run.Get<UserLoginLocalData>();
        public static PolicyLocalData policyLocalData => Run.Get<PolicyLocalData>();
    }
}
