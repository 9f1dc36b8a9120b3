/*
 * Freezes the visible enemies in the radius and does no damage. CustomAttackBehavior waits for the
 * art config's action moment, or 0 without one, and the enemies are picked only then.
 */
namespace Quarvel.Simulation;

/// Everybody in the globe stands still.
public class Spell1026Entity : BaseSkillEntity
{
    public override int GetSkillLevel() => cardLevel;

    public override float GetViewRange() => OwnValue(SkillValueType.Radius);

    public override float GetSelfDestructionDelay() => OwnValue(SkillValueType.LifeTime);

    public override float GetActionmoment() => EntityStat.artConfigData?.Actionmoment ?? 0;

    public override int GetTargetCount() => 9999;

    /// <summary>
    /// Cut to a whole number: 2.8 becomes 2.
    /// </summary>
    private int GetFreezeDuration() => (int)OwnValue(SkillValueType.FreezeDuration);

    public override void CustomAttackBehavior() => _battleSimulator.AddCallback(this, GetActionmoment(), elapsed => OnDealdam(elapsed, 0));

    public override void OnDealdam(float elapsedTimeFromStartOfFrame, int targetUid)
    {
        foreach (var enemy in VisibleEnemiesInRange(GetViewRange()))
            enemy.TakeEffect(new FreezeEffect(enemy, GetFreezeDuration()));
    }
}
