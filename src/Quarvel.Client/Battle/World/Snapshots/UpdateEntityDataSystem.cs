/*
 * Works once for each pair, after SpawnEntitySystem has made the entities, and then lets the troop
 * views take up the copied data. processCount arrives as 2 and leaves as 4, which closes the gate
 * until FormPair resets it.
 */
namespace Quarvel.Client.Battle;

/// Copies what each unit does from the shown snapshot, once.
public sealed class UpdateEntityDataSystem(Contexts contexts) : IExecuteSystem
{
    private readonly GameContext _gameContext = contexts.game;
    private readonly Group<GameEntity> views = contexts.game.GetGroup(GameMatcher.AllOf(GameMatcher.EntityUID, GameMatcher.TroopView));
    private readonly List<GameEntity> _buffer = [];

    /// A blow whose first snapshot was lost is still shown this many frames later.
    private const int LateBlow = 3;

    private int lastFrame;

    public void Execute()
    {
        if (_gameContext.snapshotSet.snap0 is not { IsInterpolated: false, processCount: <= 2 } snapshot) return;
        snapshot.processCount += 2;
        // Blows begun after this frame are new. For frame 10, a lastFrame of 8 stays 8, and 2 is
        // raised to 7, so blows from frame 8 on still show. A lastFrame left higher by an earlier
        // battle is cut to 9, and after an absence 9 is taken outright.
        var seen = snapshot.followsAbsence ? snapshot.FrameId - 1 : Math.Clamp(lastFrame, snapshot.FrameId - LateBlow, snapshot.FrameId - 1);
        lastFrame = snapshot.FrameId;
        foreach (var unit in snapshot.Entities)
        {
            // The entity may be gone because its health ran out, while the snapshot still lists
            // the unit.
            if (_gameContext.GetEntityWithEntityUID(unit.EntityId) is not { } entity) continue;
            var data = entity.entityData.value;
            data.customValue = unit.GetCustomValue();
            data.deplayUpdateHpAtthisFrame = unit.delayUpdateHpFromStartFrame;
            data.ccFlag = unit.ccFlags;
            data.enemyId = unit.EnemyTargetuid;
            if (unit.CurrentState == CharacterState.Enagage) data.cardLevel = unit.cardLevel;
            entity.characterState.value = unit.CurrentState;
            entity.isCharacterAttack = unit.CurrentState == CharacterState.Attack && unit.StartAttackFrame > seen;
        }
        foreach (var entity in views.GetEntities(_buffer)) entity.troopView.instance.OnUpdateDataFromSnapshot();
    }
}
