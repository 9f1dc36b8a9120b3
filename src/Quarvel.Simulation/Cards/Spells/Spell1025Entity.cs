/*
 * Runs a chain of strikes, each an entity with one enemy. The first picks the targets in range; a
 * strike marks its enemy, schedules the hit 0.4 seconds later and soon spawns the next strike,
 * handing it the list, the count and the next target. The mark keeps the chain from choosing the
 * same enemy again while it lasts. The chain ends when the count is reached, or when no unmarked
 * target or no free uid is found.
 */
using System.Numerics;

namespace Quarvel.Simulation;

/// Lightning that jumps from the strongest enemy to the next. Each strike is a spell of its own.
public class Spell1025Entity : BaseSkillEntity
{
    private const float HitDelay = 0.4f;

    private List<BaseGameEntity>? targets;
    private BaseGameEntity? enemy;
    private int currentHitCount;
    /// <summary>
    /// Counts updates: -1 is idle, while 1 is lowered to 0 at the first check and spawns the next
    /// strike at the second.
    /// </summary>
    private int delayFrameSpawnNextThunder = -1;

    public override int GetSkillLevel() => cardLevel;

    public override int GetTargetCount() => 99;

    public override float GetViewRange() => OwnValue(SkillValueType.Radius);

    public override float GetSelfDestructionDelay() => OwnValue(SkillValueType.LifeTime);

    public virtual int GetTotalHit() => (int)OwnValue(SkillValueType.Count);

    private float GetStunDuration() => OwnValue(SkillValueType.StunDuration);

    public override void CustomAttackBehavior()
    {
        if (targets is null)
        {
            // Kept for the whole chain, while a picked list is good for this tick only.
            targets = [.. PickEnemyTargetsInRange(GetViewRange(), true)];
            EnemyTargetuid = PickTarget()?.EntityId ?? 0;
        }
        enemy = _battleSimulator.GetEntity(EnemyTargetuid);
        if (enemy is not null)
            Mark(enemy);
        _battleSimulator.AddCallback(this, HitDelay, elapsed => OnDealdam(elapsed, EnemyTargetuid));
        delayFrameSpawnNextThunder = 1;
    }

    public override void OnDealdam(float elapsedTimeFromStartOfFrame, int targetUid)
    {
        // The lookup must return this same object, as the uid may belong to another entity after
        // the delay.
        if (enemy is null || !enemy.IsAlive() || _battleSimulator.GetEntity(enemy.EntityId) != enemy)
            return;
        enemy.OnTakenDamage(GetDamageData(enemy.TroopType, elapsedTimeFromStartOfFrame));
        enemy.TakeEffect(new StunEffect(enemy, GetStunDuration()));
    }

    public override void Update(float dt)
    {
        base.Update(dt);
        // With 3 strikes the counts run 0, 1, 2, and the one at 2 spawns nothing, as 2 < 2 fails.
        if (delayFrameSpawnNextThunder == 0 && currentHitCount < GetTotalHit() - 1)
            SpawnNextThunder();
        if (delayFrameSpawnNextThunder >= 0)
            delayFrameSpawnNextThunder--;
        if (enemy is not null)
            Position = enemy.Position;
    }

    /// <summary>
    /// The loop runs backward with a strict comparison, so of equals the one later in the list
    /// wins: for 300, 500, 500 it is the third. Starting from -1 lets a target with 0 hp count.
    /// </summary>
    private BaseGameEntity? PickTarget()
    {
        BaseGameEntity? strongest = null;
        for (var i = targets!.Count - 1; i >= 0; i--)
        {
            var target = targets[i];
            // Some have gone home since the cast, and a building site shows no marks.
            if (target.removeAtFrame == 0 && target.IsTargetable(false) && !target._effectControler.ContainCC(EVisualEffect.Fx1025)
                && target.EntityStat.hp.workValue > (strongest?.EntityStat.hp.workValue ?? -1))
                strongest = target;
        }
        return strongest;
    }

    private void Mark(BaseGameEntity target)
    {
        target.TakeEffect(new Fx1025(target, GetStunDuration()));
        target.SetCC(EVisualEffect.Fx1025, true);
    }

    private void SpawnNextThunder()
    {
        if (PickTarget() is not { } next || _battleSimulator.GetFreeUid(TeamId, 1, true) is not [var uid])
            return;
        Mark(next);
        var spawned = _battleSimulator.SpawnTroop(
            TeamId, CardId, uid, Vector2.Zero, _battleSimulator.FrameCount,
            needValidate: false, isConsumeMana: false, isSpawnWithFormation: false, new CardData(CardId, cardLevel), isSummonedType: true);
        if (spawned is not [Spell1025Entity strike])
            return;
        // Must be set before the new strike acts: with a null list it would pick targets of its
        // own and overwrite EnemyTargetuid.
        strike.targets = targets;
        strike.currentHitCount = currentHitCount + 1;
        strike.EnemyTargetuid = next.EntityId;
    }
}
