/*
 * Wakes the game singleton, then builds the map tool and enters it at once.
 */
using Quarvel.Client.App;
using Quarvel.Client.DevTools;
using Quarvel.Engine;

namespace Quarvel.Desktop.TestScenes;

/// Where battlefields are drawn.
[TestScene("maps")]
internal static class MapsScene
{
    internal static void Build()
    {
        _ = GameSingleton.Instance;
        MapToolTemplate.Build().Enter();
    }
}
