using Quarvel.Client.App;
using Quarvel.Client.DevTools;
using Quarvel.Client.Platform;
using Quarvel.Engine;

namespace Quarvel.Desktop.TestScenes;

/// Where battlefields are drawn.
[TestScene("maps")]
internal static class MapsScene
{
    internal static void Build()
    {
        _ = GameSingleton.Instance;
        PolicyLocalData.Now.SetUserAcceptPolicy();
        MapToolTemplate.Build().Enter();
    }
}
