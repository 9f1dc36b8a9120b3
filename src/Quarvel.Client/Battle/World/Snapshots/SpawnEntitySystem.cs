/*
 * Runs once for each pair and matches entities to the units of its first snapshot. Unknown uids
 * get an entity, listed units are stamped with the frame, and known units left with an older stamp
 * are retired. The entity list, battlefield and InputFilter must agree on who is there, so units
 * are added to and removed from all three.
 */
using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// Gives every unit of the shown snapshot an entity, and takes those that are gone.
public sealed class SpawnEntitySystem(Contexts contexts) : IExecuteSystem
{
    private readonly GameContext _gameContext = contexts.game;
    private readonly List<BaseGameEntity> added = [];

    public void Execute()
    {
        if (_gameContext.snapshotSet.snap0 is not { IsInterpolated: false, processCount: <= 0 } snapshot) return;
        // Raised to 1 so that the next step doesn't spawn again; FormPair sets it back to 0 for a
        // new pair.
        snapshot.processCount++;
        var known = _gameContext.entityList;
        added.Clear();

        for (var i = snapshot.Entities.Count - 1; i >= 0; i--)
        {
            var unit = snapshot.Entities[i];
            // A number can come back with another card while snapshots were lost.
            if (known.DicUidToEntity.TryGetValue(unit.EntityId, out var before) && before.CardId != unit.CardId) Retire(before);
            // Retire has just removed a uid that changed its card, so that unit is spawned anew
            // here.
            if (!known.DicUidToEntity.ContainsKey(unit.EntityId)) Spawn(unit, snapshot.followsAbsence);
            // Units known from before need the stamp too, or the loop below would retire them.
            known.DicUidToEntity[unit.EntityId].FrameIdFlag = snapshot.FrameId;
        }
        // Comes after the loop, when Retire has already taken a replaced unit with the same uid
        // off the battlefield.
        _gameContext.battlefield.value.AddUnit(added);

        // Backwards, because Retire shortens the list under the loop. With frame 12 shown, a unit
        // stamped 11 goes.
        for (var i = known.ListActivEntity.Count - 1; i >= 0; i--)
            if (known.ListActivEntity[i].FrameIdFlag < snapshot.FrameId) Retire(known.ListActivEntity[i]);
    }

    private void Spawn(BaseGameEntity unit, bool stoodThere)
    {
        var isMine = unit.TeamId == BattleSetup.Now.Team;
        // A unit that died on the screen may still be listed.
        if (_gameContext.GetEntityWithEntityUID(unit.EntityId) is { } old)
        {
            // Removed at once instead of marked, so that the uid is free for the entity made
            // below.
            if (old.hasView) old.view.instance.DestroyView();
            old.Destroy();
        }
        var entity = _gameContext.CreateEntity();
        entity.AddEntityUID(unit.EntityId);
        entity.AddEntityData(new()
        {
            cardId = unit.CardId, enemyId = unit.EnemyTargetuid, teamId = unit.TeamId, ccFlag = unit.ccFlags,
            deplayUpdateHpAtthisFrame = unit.delayUpdateHpFromStartFrame, cardLevel = unit.cardLevel, stoodThere = stoodThere,
        });
        GameplayAnalyticsTracking.Existing?.UpdateDataOffline_CardUse(unit.CardId, 1, isMine);
        entity.AddTransform(new(unit.Position, 0), Vector3.One, false);
        entity.AddHealth(unit.EntityStat.hp.workValue);
        entity.AddCharacterState(unit.CurrentState);
        entity.AddMoveDirection(default);
        entity.AddCharacterSide(isMine ? CharacterSide.Back : CharacterSide.Front);
        entity.AddVisible(false);
        entity.AddAsset(AssetType.Troop, unit.CardId);

        var known = _gameContext.entityList;
        known.ListActivEntity.Add(unit);
        known.DicUidToEntity[unit.EntityId] = unit;
        InputFilter.Existing?.AddUid(unit.EntityId);
        _gameContext.ReplaceGameEntityCount(known.ListActivEntity.Count);
        added.Add(unit);
        if (isMine) _gameContext.monitor.value.totalUnitSpawned++;
    }

    private void Retire(BaseGameEntity unit)
    {
        // Only marked, so the picture stays until the cleanup. There may be no entity left if the
        // unit already died by its health.
        if (_gameContext.GetEntityWithEntityUID(unit.EntityId) is { } entity) entity.isDestroyed = true;
        InputFilter.Existing?.ReleaseUid(unit.EntityId);
        _gameContext.battlefield.value.RemoveUnit(unit.EntityId);
        var known = _gameContext.entityList;
        known.DicUidToEntity.Remove(unit.EntityId);
        known.ListActivEntity.Remove(unit);
        _gameContext.ReplaceGameEntityCount(known.ListActivEntity.Count);
    }
}
