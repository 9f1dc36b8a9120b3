/*
 * Joins the damage chain to the ShieldBless effect: Init puts the effect on the unit, and
 * ProcessDamage drains the shield it set.
 */
namespace Quarvel.Simulation;

/// A shield that swallows the whole of the hit that breaks it.
public class ShieldBlessModifier(BaseGameEntity gameEntity, float shieldValue)
    : BaseDamageModifier(ModifierId.ShieldBless, TriggerCondition.TakeDamage)
{
    public override bool IsActivated
    {
        // Follows the shield that is left, so assignments, such as the one in the base Init,
        // change nothing.
        get => gameEntity.EntityStat.shield is { workValue: > 0 };
        set { }
    }

    public override void Init(BattleSimulator battleSimulator)
    {
        base.Init(battleSimulator);
        gameEntity.OnTakeEffect(new ShieldBless(gameEntity, shieldValue));
    }

    public override void ProcessDamage(ref DamageData damageData)
    {
        if (!IsActivated)
            return;
        // With 10 left, a hit of 50 leaves -40 and deals 0; the next hit then passes through.
        gameEntity.EntityStat.shield!.workValue -= damageData.Value;
        damageData.Value = 0;
    }

    public override void OnStack(BaseDamageModifier theNewOne) =>
        gameEntity.OnTakeEffect(new ShieldBless(gameEntity, shieldValue));
}
