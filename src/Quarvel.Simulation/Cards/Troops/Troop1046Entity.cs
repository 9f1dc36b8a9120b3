/*
 * Arrives unseen, strikes the enemies around it after a delay, and only then takes up ordinary
 * fighting. OnDeployComplete freezes its movement and schedules DealDashDamage, then EndDash 0.4
 * later, which lifts both the freeze and the invisibility. Until then inDashState makes it see no
 * enemies and skip the base retreat.
 */
using System.Numerics;

namespace Quarvel.Simulation;

/// Comes down a chimney somewhere ahead: unseen at first, then in a cloud of soot that stuns.
public class Troop1046Entity : Troop1000Entity
{
    private const int OwnRow = 1046;
    private const float downThresholdValue = 1.5f;
    private const float upThresholdValue = 4.5f;
    private const float RestAfterStrike = 0.4f;

    private bool inDashState;

    public override void OnDeploy()
    {
        base.OnDeploy();
        isInvisible = true;
    }

    public override void OnDeployComplete()
    {
        base.OnDeployComplete();
        // A counter, so freezes from elsewhere can overlap with this one; EndDash must take back
        // exactly one.
        EntityStat.moveData.freezeCount++;
        inDashState = true;
        var distance = Vector2.Distance(Position, _battleSimulator.GetCastlePosition(TeamId));
        // The further from its own castle, the more steps: a distance of 1 gives 2, 3 gives 3 and
        // 5 gives 4. With a Duration of 0.3, three steps put the strike at 0.9.
        var steps = distance < downThresholdValue ? 2 : distance > upThresholdValue ? 4 : 3;
        var strikeDelay = steps * Value(SkillValueType.Duration);
        if (_battleSimulator.Log.IsDebugOn)
            Log($"1046 dash complete, Deal Damage At Frame: {_battleSimulator.FrameCount} distanceFromCastle: {distance} DashStep: {steps}");
        _battleSimulator.AddCallback(this, strikeDelay, DealDashDamage);
        _battleSimulator.AddCallback(this, strikeDelay + RestAfterStrike, EndDash);
    }

    private void DealDashDamage(float elapsedTimeFromStartOfFrame)
    {
        var (damage, stunDuration) = (Value(SkillValueType.Damage), Value(SkillValueType.StunDuration));
        if (_battleSimulator.Log.IsDebugOn)
            Log($"1046 Deploy Damage: {damage}");
        var victims = PickEnemyTargetsInRange(Value(SkillValueType.Radius), true);
        for (var i = victims.Count - 1; i >= 0; i--)
        {
            var victim = victims[i];
            if (!victim.IsTargetable(true) || !victim.IsAlive())
                continue;
            victim.OnTakenDamage(new DamageData(EntityId, damage, elapsedTimeFromStartOfFrame));
            victim.TakeEffect(new StunEffect(victim, stunDuration));
        }
    }

    private void EndDash(float elapsedTimeFromStartOfFrame)
    {
        EntityStat.moveData.freezeCount--;
        isInvisible = false;
        inDashState = false;
    }

    public override bool HasEnemyInViewRange() => !inDashState && base.HasEnemyInViewRange();

    public override void OnRetreat()
    {
        if (!inDashState)
            base.OnRetreat();
    }

    /// <summary>
    /// trueSight changes nothing here: while the troop is invisible, even a caller passing true
    /// cannot target it.
    /// </summary>
    public override bool IsTargetable(bool trueSight) => IsAlive() && State != CharacterState.Deploy && !isInvisible;

    // Its arrival is its own, whatever card borrows the class.
    private float Value(SkillValueType type) => Config.GetSkillSpellValue(OwnRow, type, cardLevel);
}
