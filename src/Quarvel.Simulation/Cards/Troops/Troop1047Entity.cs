/*
 * Heals itself with each blow by a percentage of its damage value against that type of target. The
 * heal is requested before the base deals the damage, and a target that is gone gives none.
 */
namespace Quarvel.Simulation;

/// Grows by what he takes from others.
public class Troop1047Entity : BaseMeleeTroopEntity
{
    private int lifeStealValue;

    public override void OnDeployComplete()
    {
        base.OnDeployComplete();
        lifeStealValue = (int)SkillValue(SkillValueType.LifeStealValue);
    }

    public override void OnDealdam(float elapsedTimeFromStartOfFrame, int targetUid)
    {
        if (_battleSimulator.GetEntity(targetUid) is { } target)
            StealHPFromDamage(EntityStat.GetDamageValue(target.TroopType));
        base.OnDealdam(elapsedTimeFromStartOfFrame, targetUid);
    }

    /// <summary>
    /// With a lifeStealValue of 20, 150 damage heals 30; the cast drops any fraction.
    /// </summary>
    private void StealHPFromDamage(float damageDeal) =>
        TakeEffect(new HpRegenEffect(this, BattleConfigs.FRAME_DELTATIME, (int)(lifeStealValue * damageDeal / 100)));
}
