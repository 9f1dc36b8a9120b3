using System.Collections;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Engine;

namespace Quarvel.Desktop.TestScenes;

/// Some things, such as the back key, work only in the lobby: a test scene takes its place for as long as the game runs.
internal static class LobbyStandIn
{
    public static void Open(Action build)
    {
        Scenes.Register(nameof(SceneName.LobbyScene), build);
        GameSceneLoader.Preparations[SceneName.LobbyScene] = WaitForManagers;
        _ = GameSingleton.Instance;
        _ = GameSceneLoader.Instance;
        _ = PopupManager.Instance;
        MessageBus.Publish(new LoadSceneEvent(SceneName.LobbyScene));
    }

    /// They start with the next frame.
    private static IEnumerator WaitForManagers()
    {
        yield return null;
    }
}
