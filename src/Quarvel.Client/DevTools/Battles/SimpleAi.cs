using System.Collections;
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Battle;

namespace Quarvel.Client.DevTools;

/// An opponent who plays what a developer tells him in a practice battle: any card, without asking for mana.
public sealed class SimpleAi : Component
{
    /// As a share of the way from the middle to his hall.
    private const float Before = 0.55f;

    private readonly Bag _disposable = new();

    /// Seconds from one card to the next.
    public float Delay { get; set; } = 1;

    public void SpawnTroop(int cardId, int numberTroop) => Run(DeployCardRoutine(cardId, numberTroop));

    protected override void OnCreated() => MessageBus.Subscribe<StopAi>(_ => StopRoutines()).AddTo(_disposable);

    protected override void OnDestroyed() => _disposable.Dispose();

    private IEnumerator DeployCardRoutine(int cardId, int numberTroop)
    {
        for (var i = 0; i < numberTroop; i++)
        {
            Deploy(cardId);
            yield return Wait.Seconds(Delay);
        }
    }

    private static void Deploy(int cardId)
    {
        var (team, hall) = (GameSingleton.Instance.EnemyTeamID, EffectCasterSystem.Instance.GetCampPos(isAlly: false));
        if (TestServerSimulation.Existing?.battleSimulator is { } battle && battle.GetFreeUid(team, 1, false) is [var uid])
            battle.SpawnTroop(team, cardId, uid, new Vector2(hall.X, hall.Y) * Before, battle.FrameCount, needValidate: false, isConsumeMana: false, isSpawnWithFormation: true);
    }
}
