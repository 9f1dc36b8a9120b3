using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Platform;

namespace Quarvel.Client.Lobby;

/// <summary>The very first moment of the game.</summary>
public sealed class FirstLoadingScene : Component
{
    /// What lives for the whole run is made here and nowhere else: the first scene comes back often.
    public static void WakeAll()
    {
        _ = GameConfigDatabase.Instance;
        _ = GameSingleton.Instance;
        _ = MyCommonTiming.Instance;
        _ = GameSceneLoader.Instance;
        _ = PlatformServicesProvider.Instance;
        _ = PopupManager.Instance;
        _ = LobbyEntry.Instance;
    }

    protected override void OnCreated() => WakeAll();

    protected override void OnStart()
    {
        LogMessage.Log("Firstloading scene here, good morning!");
        GameDataTemp.SetStartLoadingTime();
        Scenes.Load(nameof(SceneName.FirstScene));
    }
}
