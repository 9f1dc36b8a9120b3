/*
 * Spreads the damage over evenly spaced hits. CustomAttackBehavior schedules them all at once;
 * each picks its enemies anew when it falls due, and the last runs OnDealDamWithKnockback instead
 * of OnDealdam. Subclasses change the count, the push or the schedule itself.
 */
namespace Quarvel.Simulation;

/// Many small hits over its time; the last one pushes everybody out.
public class Spell2002Entity : BaseSkillEntity
{
    public virtual void SendEvenStartAttackCallback()
    {
    }

    /// <summary>
    /// At least 1, since both the pause and the damage are divided by it. It must stay the same
    /// from the act to the last hit, or the shares would not add up.
    /// </summary>
    public virtual int GetTotalHit() => Math.Max(1, (int)SkillValue(SkillValueType.ProjectileCount));

    public virtual bool IsKnockBackEnemy() => true;

    public virtual float GetKnockbackDuration() => SkillValue(SkillValueType.KnockBackDuration);

    public virtual float GetKnockbackDistance() => SkillValue(SkillValueType.KnockBackDistance);

    public override float GetSelfDestructionDelay() => SkillValue(SkillValueType.LifeTime);

    public override float GetActionmoment() => EntityStat.artConfigData?.Actionmoment ?? 0;

    public override float GetViewRange() => SkillValue(SkillValueType.Radius);

    public override void CustomAttackBehavior()
    {
        var hits = GetTotalHit();
        // With a lifetime of 2, 4 hits and an action moment of 0.1 they fall at 0.1, 0.6, 1.1 and
        // 1.6 seconds. A single hit skips the loop and is the pushing one.
        var pause = GetSelfDestructionDelay() / hits;
        for (var i = 0; i < hits - 1; i++)
            _battleSimulator.AddCallback(this, GetActionmoment() + pause * i, elapsed => OnDealdam(elapsed, 0));
        _battleSimulator.AddCallback(this, GetActionmoment() + pause * (hits - 1), OnDealDamWithKnockback);
        SendEvenStartAttackCallback();
    }

    public override void OnDealdam(float elapsedTimeFromStartOfFrame, int targetUid)
    {
        foreach (var enemy in VisibleEnemiesInRange(GetViewRange()))
            Hit(enemy, elapsedTimeFromStartOfFrame);
    }

    private void OnDealDamWithKnockback(float elapsedTimeFromStartOfFrame)
    {
        foreach (var enemy in VisibleEnemiesInRange(GetViewRange()))
        {
            Hit(enemy, elapsedTimeFromStartOfFrame);
            var away = GameVector.GetNormalizedDirectionVector(Position, enemy.Position);
            enemy.TakeEffect(new KnockbackEffect(enemy, this, GetViewRange(), away, GetKnockbackDistance(), GetKnockbackDuration()));
        }
    }

    /// <summary>
    /// Deals one share: a damage of 100 over 4 hits is 25 each, so only an enemy caught by all 4
    /// takes the whole.
    /// </summary>
    private void Hit(BaseGameEntity enemy, float elapsedTimeFromStartOfFrame) =>
        enemy.OnTakenDamage(new DamageData(EntityId, EntityStat.GetDamageValue(enemy.TroopType) / GetTotalHit(), elapsedTimeFromStartOfFrame));
}
