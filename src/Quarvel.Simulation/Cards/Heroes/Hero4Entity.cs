/*
 * Burns the ground around the landing point in pulses. OnDeploy loads the values and raises
 * freezeCount to hold him in place; Update counts the time, and Burn picks the victims of each
 * pulse and schedules Scorch for them. After the last pulse Update takes its one count back.
 */
using System.Numerics;

namespace Quarvel.Simulation;

/// Sets the ground on fire where he lands, and stands in it until it has burnt out.
public class Hero4Entity : BaseRangerTroopEntity
{
    private const int Row = 604;
    private const float cooldownTime = 1;
    private const float HitDelay = 0.2f;

    private float damagePerSecond;
    private float radius;
    private float cooldownTimeTracking;
    private int totalHit;
    private int hitTracking;
    private bool skillActivate;
    private Vector2 deployPosition;

    public override void OnDeploy()
    {
        base.OnDeploy();
        damagePerSecond = Config.GetSkillSpellValue(Row, SkillValueType.DamagePerSec, cardLevel);
        radius = Config.GetSkillSpellValue(Row, SkillValueType.Radius, cardLevel);
        // One pulse for each whole second: a duration of 5.5 gives 5, and one below 1 gives none,
        // so he is not held either.
        totalHit = (int)(Config.GetSkillSpellValue(Row, SkillValueType.Duration, cardLevel) / cooldownTime);
        deployPosition = Position;
        // The first flames rise at once.
        cooldownTimeTracking = cooldownTime;
        skillActivate = totalHit > 0;
        if (skillActivate)
            EntityStat.moveData.freezeCount++;
    }

    public override void Update(float dt)
    {
        base.Update(dt);
        if (!skillActivate || !IsAlive())
            return;
        cooldownTimeTracking += dt;
        if (cooldownTimeTracking < cooldownTime)
            return;
        cooldownTimeTracking = 0;
        Burn();
        if (++hitTracking < totalHit)
            return;
        skillActivate = false;
        EntityStat.moveData.freezeCount--;
    }

    private void Burn()
    {
        var victims = PickNearEnemiesInRange(deployPosition.Vector2InCirSystem(), radius, true);
        for (var i = victims.Count - 1; i >= 0; i--)
            _battleSimulator.AddCallback(this, HitDelay, Scorch, victims[i].EntityId);
    }

    /// <summary>
    /// Runs 0.2 seconds after the pick, so the victim is looked up by uid and checked again; having
    /// walked out of the fire meanwhile does not save him. Each hit carries a full second's damage,
    /// as the pulses lie about a second apart.
    /// </summary>
    private void Scorch(float elapsedTimeFromStartOfFrame, int victimUid)
    {
        var victim = _battleSimulator.GetEntity(victimUid);
        if (victim is not null && victim.IsAlive() && victim.IsTargetable(true))
            victim.OnTakenDamage(new DamageData(EntityId, damagePerSecond, elapsedTimeFromStartOfFrame));
    }

    public override void OnRetreatComplete()
    {
        skillActivate = false;
        base.OnRetreatComplete();
    }
}
