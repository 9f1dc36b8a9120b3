/*
 * Strikes 0.4 seconds after the act: CustomAttackBehavior schedules OnDealdam, which stuns and
 * then hurts the visible enemies who are in the radius at that moment. Init loads damage, radius
 * and stun at the hero's level.
 */
namespace Quarvel.Simulation;

/// The great bell falls: damage and a stun all around.
public class Skill0Entity : BaseSkillEntity
{
    private float damage;
    private float radius;
    private float stunDuration;
    private int skillLevel;

    public override void Init(BattleSimulator simulator)
    {
        base.Init(simulator);
        // Must come before the OwnValue calls, which read the level through GetSkillLevel.
        skillLevel = GetHeroLevel();
        damage = OwnValue(SkillValueType.Damage);
        radius = OwnValue(SkillValueType.Radius);
        // Cut to a whole number: 1.5 becomes 1, and 0.8 becomes 0.
        stunDuration = (int)OwnValue(SkillValueType.StunDuration);
    }

    public override int GetSkillLevel() => skillLevel;
    public override float GetViewRange() => radius;
    public override float GetSelfDestructionDelay() => OwnValue(SkillValueType.LifeTime);
    public override int GetTargetCount() => (int)OwnValue(SkillValueType.TargetCount);
    public override float GetActionmoment() => 0.4f;

    public override void CustomAttackBehavior() => _battleSimulator.AddCallback(this, GetActionmoment(), elapsed => OnDealdam(elapsed, 0));

    public override void OnDealdam(float elapsedTimeFromStartOfFrame, int targetUid)
    {
        foreach (var enemy in VisibleEnemiesInRange(radius))
        {
            enemy.TakeEffect(new StunEffect(enemy, stunDuration));
            enemy.OnTakenDamage(new DamageData(EntityId, damage, elapsedTimeFromStartOfFrame));
        }
    }
}
