using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// Starts the battle inside the game when there is no server to be ready for.
public sealed class TutorialAndOfflineSystem : LocalSingleton<TutorialAndOfflineSystem>
{
    protected override void OnStart() => Owner.SetActive(BattleSetup.Now.IsOffline);

    /// To read a bot and to set the field takes several frames: it happens while the field is still covered.
    public void Prepare() => TestServerSimulation.Instance.ResetServer();

    public void ProcessSystem()
    {
        TestServerSimulation.Instance.StartBattle();
        Contexts.sharedInstance.game.isResetGame = true;
    }
}
