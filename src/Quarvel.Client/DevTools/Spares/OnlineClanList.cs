using Quarvel.Client.App;

namespace Quarvel.Client.DevTools;

/// Where guilds would be listed beside friends; this valley has none that players could join.
public sealed class OnlineClanList : Component
{
    public void Init() => LogMessage.Log("Online clan list not implement yet!");
}
