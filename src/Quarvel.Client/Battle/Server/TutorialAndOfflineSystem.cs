using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// Starts the battle inside the game when there is no server to be ready for.
public sealed class TutorialAndOfflineSystem : LocalSingleton<TutorialAndOfflineSystem>
{
    protected override void OnStart() => Owner.SetActive(BattleSetup.Now.IsOffline);

    public void ProcessSystem()
    {
        TestServerSimulation.Instance.ResetServer();
        TestServerSimulation.Instance.StartBattle();
        Contexts.sharedInstance.game.isResetGame = true;
    }
}
