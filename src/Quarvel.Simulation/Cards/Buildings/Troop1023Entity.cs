/*
 * A tower whose damage climbs while it keeps one target, and which stops attacking when its
 * lifetime is spent. OnDeployComplete sets the damage range and the lifetime, and Update counts
 * the lifetime down. CustomAttackBehavior works out currentDamageTracking, which OnDealdam deals.
 * StartAnew drops it to the minimum on a new target, or on damage taken while frozen or stunned.
 */
namespace Quarvel.Simulation;

/// Its beam grows hotter while it stays on one target, and goes out for good after a time.
public class Troop1023Entity : Troop1002Entity
{
    private int minDamagePerFrame;
    private float maxDamagePerFrame;
    private float scaleDamageduration;
    private float singleAttackDuration;
    private float lifeTime;
    private float lifeTimeTracking;
    private float singleAtkDurationTracking;
    private float currentDamageTracking;
    private int cacheEnemyUID;
    private bool skillActivate;

    public override void OnDeployComplete()
    {
        base.OnDeployComplete();
        maxDamagePerFrame = EntityStat.damage.originalValue / BattleConfigs.SERVER_FPS;
        // The scale is a percentage and the result loses its fraction: 30 percent of 7.5 gives 2.
        minDamagePerFrame = (int)((int)SkillValue(SkillValueType.MinDamageScale) / 100f * maxDamagePerFrame);
        scaleDamageduration = SkillValue(SkillValueType.Duration);
        singleAttackDuration = EntityStat.artConfigData?.Attackduration ?? BattleConfigs.FRAME_DELTATIME;
        lifeTime = lifeTimeTracking = SkillValue(SkillValueType.LifeTime);
        skillActivate = lifeTime > 0;
        StartAnew();
    }

    public override void Update(float dt)
    {
        base.Update(dt);
        if (!skillActivate)
            return;
        if (lifeTimeTracking > 0)
            lifeTimeTracking -= dt;
        else
            skillActivate = false;
        // Percent of life left, less one and not below zero: 5 of 10 seconds give 49.
        // skillActivate needs a lifeTime above zero, so the division holds.
        SetCustomValue(Math.Max(0, (int)(lifeTimeTracking * 100 / lifeTime) - 1), EntityCustomValueType.valueSmallerThan_256);
    }

    public override void CustomAttackBehavior()
    {
        if (lifeTimeTracking <= 0)
            return;
        base.CustomAttackBehavior();
        if (EnemyTargetuid != cacheEnemyUID)
            StartAnew();
        cacheEnemyUID = EnemyTargetuid;
        // Grows per attack, so time without attacks does not heat the beam.
        singleAtkDurationTracking += singleAttackDuration;
        var share = scaleDamageduration > 0 ? Math.Min(1, singleAtkDurationTracking / scaleDamageduration) : 1;
        // The fourth power keeps the rise slow at first: from 2 to 10, half the duration gives
        // only 2.5. Without a duration the maximum comes at once.
        currentDamageTracking = minDamagePerFrame + share * share * share * share * (maxDamagePerFrame - minDamagePerFrame);
    }

    public override void OnDealdam(float elapsedTimeFromStartOfFrame, int targetUid)
    {
        // Hits the current target, not targetUid; one that is gone or cannot be targeted takes
        // nothing.
        if (_battleSimulator.GetEntity(EnemyTargetuid) is { } target && target.IsTargetable(false))
            DealDamageToEnemy(target, new DamageData(EntityId, currentDamageTracking, elapsedTimeFromStartOfFrame));
    }

    public override void OnTakenDamage(DamageData damageData)
    {
        base.OnTakenDamage(damageData);
        if (_effectControler.ContainCC(EVisualEffect.Freeze) || _effectControler.ContainCC(EVisualEffect.Stun))
            StartAnew();
    }

    public override void OnDead()
    {
        skillActivate = false;
        base.OnDead();
    }

    private void StartAnew()
    {
        singleAtkDurationTracking = 0;
        currentDamageTracking = minDamagePerFrame;
    }
}
