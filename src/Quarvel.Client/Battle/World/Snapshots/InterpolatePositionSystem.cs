/*
 * Places units by the share of the frame that has passed, and on a pair's first pass also sets
 * direction, side and flip. processCount tells which pass it is: SpawnEntitySystem has raised it
 * to 1, and this system raises it to 2 once the units are turned.
 */
using System.Numerics;

namespace Quarvel.Client.Battle;

/// Moves the units between the two shown snapshots, and turns them where they go or whom they hit.
public sealed class InterpolatePositionSystem(Contexts contexts) : IExecuteSystem
{
    // After a stall units go a little past their place, but never leap.
    private const float Furthest = 1.2f;

    private readonly GameContext _gameContext = contexts.game;
    private readonly Group<GameEntity> units = contexts.game.GetGroup(GameMatcher.AllOf(GameMatcher.EntityUID, GameMatcher.Transform, GameMatcher.EntityData));
    private readonly List<GameEntity> _buffer = [];

    public void Execute()
    {
        var set = _gameContext.snapshotSet;
        if (set is not { snap0: { } from, snap1: { } to }) return;
        // Half a frame of Time gives 0.5; two frames would give 2 and are cut to 1.2.
        var progress = Math.Min(from.Time / BattleConfigs.FRAME_DELTATIME, Furthest);
        var isFirst = from.processCount <= 1;
        foreach (var entity in units.GetEntities(_buffer))
        {
            var uid = entity.entityUID.entityUID;
            // A unit missing from either snapshot stays where it is.
            if (entity.transform.ignoreInterpolateSystem || !_gameContext.entityList.DicUidToEntity.TryGetValue(uid, out var known)
                || !from.DicUIdToEntity.TryGetValue(uid, out var start) || !to.DicUIdToEntity.TryGetValue(uid, out var end)) continue;
            known.Position = Vector2.Lerp(start.Position, end.Position, progress);
            entity.transform.position = new(known.Position, 0);
            if (isFirst) Turn(entity, end.Position - start.Position, known.Position);
        }
        if (isFirst) from.processCount++;
    }

    private void Turn(GameEntity entity, Vector2 direction, Vector2 position)
    {
        var enemyId = entity.entityData.value.enemyId;
        // An attacker faces its enemy rather than its path. State and enemy are those copied for
        // an earlier pair or at the spawn, since UpdateEntityDataSystem runs later in the step.
        if (entity.characterState.value == CharacterState.Attack && enemyId >= 1 && _gameContext.GetEntityWithEntityUID(enemyId) is { hasTransform: true, hasEntityData: true } enemy)
            direction = GameTools.PlaceFor(position, enemy) - position;
        // Normalizing a zero vector would give NaN.
        if (direction != default) direction = Vector2.Normalize(direction);
        entity.moveDirection.value = direction;
        entity.characterSide.value = GameTools.GetSideByDirection(direction, entity.characterSide.value);
        entity.isCharacterFlipX = GameTools.IsFlipX(direction, entity.isCharacterFlipX);
    }
}
