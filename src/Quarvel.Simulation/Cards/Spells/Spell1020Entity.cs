/*
 * Goes off DeployTime seconds after the act. CustomAttackBehavior only sets that timer; OnDealdam
 * picks the visible enemies at the blast, so those who have left the radius by then go free and
 * those who have come in are hit.
 */
namespace Quarvel.Simulation;

/// Lies there, hisses, and blows everybody away.
public class Spell1020Entity : BaseSkillEntity
{
    public override int GetSkillLevel() => cardLevel;

    private float GetDelayBoomTime() => OwnValue(SkillValueType.DeployTime);

    public override float GetSelfDestructionDelay() => OwnValue(SkillValueType.LifeTime);

    public override int GetTargetCount() => 9999;

    public override float GetViewRange() => EntityStat.configData.Damageradius;

    public override void CustomAttackBehavior() => _battleSimulator.AddCallback(this, GetDelayBoomTime(), elapsed => OnDealdam(elapsed, 0));

    public override void OnDealdam(float elapsedTimeFromStartOfFrame, int targetUid)
    {
        var (distance, duration) = (OwnValue(SkillValueType.KnockBackDistance), OwnValue(SkillValueType.KnockBackDuration));
        foreach (var enemy in VisibleEnemiesInRange(GetViewRange()))
        {
            enemy.OnTakenDamage(GetDamageData(enemy.TroopType, elapsedTimeFromStartOfFrame));
            // Points from the centre to the enemy, so the push goes straight outward.
            var away = GameVector.GetNormalizedDirectionVector(Position, enemy.Position);
            enemy.TakeEffect(new KnockbackEffect(enemy, this, GetViewRange(), away, distance, duration));
        }
    }
}
