using Quarvel.Client.App;

namespace Quarvel.Client.Platform;

/// <summary>What the run remembers of signing in.</summary>
public static class PlatformRecords
{
    extension(CacheTool)
    {
        public static UserLoginLocalData userLoginLocalData => Run.Get<UserLoginLocalData>();
        public static PolicyLocalData policyLocalData => Run.Get<PolicyLocalData>();
    }
}
