using Quarvel.Client.App;

namespace Quarvel.Client.Platform;

/// What this room adds to the hubs that everybody uses.
public static class PlatformExtras
{
}
