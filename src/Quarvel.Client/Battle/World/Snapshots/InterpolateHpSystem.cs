/*
 * Takes health from the later snapshot of the pair once the earlier one's clock has reached the
 * unit's delay, then marks units whose health has run out. UpdateEntityDataSystem must have copied
 * that delay earlier in the step.
 */
namespace Quarvel.Client.Battle;

/// Lets hit points fall at the moment of the hit, and units with them.
public sealed class InterpolateHpSystem(Contexts contexts) : IExecuteSystem
{
    /// <summary>
    /// Units numbered up to this are not marked here, however low their health.
    /// </summary>
    private const int LastCastleUid = 3;

    private readonly GameContext _gameContext = contexts.game;
    private readonly Group<GameEntity> units = contexts.game.GetGroup(GameMatcher.AllOf(GameMatcher.EntityUID, GameMatcher.Health, GameMatcher.EntityData));
    private readonly List<GameEntity> _buffer = [];

    public void Execute()
    {
        if (_gameContext.snapshotSet is not { snap0: { } from, snap1: { } to }) return;
        foreach (var entity in units.GetEntities(_buffer))
        {
            var uid = entity.entityUID.entityUID;
            var data = entity.entityData.value;
            if (from.Time < data.deplayUpdateHpAtthisFrame || !from.DicUIdToEntity.ContainsKey(uid)
                || !to.DicUIdToEntity.TryGetValue(uid, out var next) || !_gameContext.entityList.DicUidToEntity.TryGetValue(uid, out var known)) continue;
            var health = Math.Max(0, next.EntityStat.hp.workValue);
            known.SetHp(health);
            // Compared before health is overwritten: a fall from 80 to 60 raises the flag, and the
            // next pass over the same pair finds 60 unchanged and lowers it.
            entity.isTakedamage = health < entity.health.value;
            entity.health.value = health;
            if (uid <= LastCastleUid || health >= BattleConfigs.minHpPercent || GameplayGeneralVariables.IsSkillId(data.cardId)) continue;
            var isShielded = entity.hasTroopView && entity.troopView.instance.HasCC(EVisualEffect.ShieldUp, data.ccFlag);
            // A shielded unit stays with its health gone, until a later pass finds the shield
            // lifted.
            if (!isShielded) entity.isDestroyed = true;
        }
    }
}
