/*
 * Replaces the usual ranged attack with a charged throw. Update adds up the time and calls
 * TryCastSkill once the charge is full, which schedules CustomDealDamage for the moment of impact.
 * CustomAttackBehavior and OnDealdam are empty, so the usual attack cycle does nothing of its own
 * here.
 */
namespace Quarvel.Simulation;

/// Blows one great ball of glass and throws it when it is ready; he has no other attack.
public class Troop1030Entity : BaseRangerTroopEntity
{
    private const float ShortestFlight = 0.3f;

    private float chargeDuration;
    private float chargeDurationTracking;
    private bool skillActivate;
    /// <summary>
    /// Holds back a second throw while one is in flight; control, a retreat or death clears it
    /// early.
    /// </summary>
    private bool isCasting;

    public override void OnDeployComplete()
    {
        base.OnDeployComplete();
        chargeDuration = SkillValue(SkillValueType.Duration);
        SetCustomValue(0, EntityCustomValueType.valueSmallerThan_2);
        skillActivate = true;
    }

    public override void CustomAttackBehavior()
    {
    }

    public override void OnDealdam(float elapsedTimeFromStartOfFrame, int targetUid)
    {
    }

    public override void Update(float dt)
    {
        base.Update(dt);
        if (!skillActivate || !IsAlive())
            return;
        switch (State)
        {
            // Being controlled loses the whole charge, whereas a retreat keeps it and only stops
            // it from growing.
            case CharacterState.UnderControlled or CharacterState.Deploy:
                chargeDurationTracking = 0;
                isCasting = false;
                return;
            case CharacterState.Retreat:
                isCasting = false;
                return;
        }
        chargeDurationTracking += dt;
        if (chargeDurationTracking >= chargeDuration)
            TryCastSkill();
    }

    private void TryCastSkill()
    {
        // A full charge is not lost for want of a target: Update tries again on the next tick.
        if (isCasting || _battleSimulator.GetEntity(EnemyTargetuid) is not { } target || !target.IsTargetable(false))
            return;
        TrackTargetPosition(EnemyTargetuid);
        // Distance over speed, but 0.3 at least: at speed 10, 6 units take 0.6 and 1 unit takes
        // 0.3.
        var flight = SimulatorTools.Length(target.ActivePosition(Position) - Position) / EntityStat.configData.Projectilespeed;
        _battleSimulator.AddCallback(this, GetActionmoment() + Math.Max(ShortestFlight, flight), CustomDealDamage, EnemyTargetuid);
        SetCustomValue(1, EntityCustomValueType.valueSmallerThan_2);
        chargeDurationTracking = 0;
        isCasting = true;
    }

    /// The ball bursts where it was thrown, whomever he has turned to meanwhile.
    private void CustomDealDamage(float elapsedTimeFromStartOfFrame, int targetUid)
    {
        // Calls the base directly, since the override in this class does nothing.
        base.OnDealdam(0, targetUid);
        isCasting = false;
    }

    public override void OnDead()
    {
        base.OnDead();
        skillActivate = isCasting = false;
    }
}
