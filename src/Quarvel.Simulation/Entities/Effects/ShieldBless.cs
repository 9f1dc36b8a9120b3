/*
 * Gives a unit a shield that lasts until it is used up, not for a set time; ShieldBlessModifier
 * does the draining.
 */
namespace Quarvel.Simulation;

public class ShieldBless : BaseControlEffect
{
    private readonly float shieldValue;

    public ShieldBless(BaseGameEntity unit, float shieldValue) : base(unit)
    {
        this.shieldValue = shieldValue;
        self.EntityStat.SetNewShieldValue(shieldValue);
    }

    public override EVisualEffect GetEffectType() => EVisualEffect.ShieldUp;
    public override bool IsHardCC() => false;
    public override bool IsCCStackable() => true;

    /// <summary>
    /// Replaces the countdown: the effect ends at the first update that finds no shield above zero.
    /// </summary>
    public override void OnUpdate(float dt)
    {
        if (self.EntityStat.shield is not { workValue: > 0 })
            OnExit();
    }

    /// <summary>
    /// The cast needs whatever reports ShieldUp to be a ShieldBless.
    /// </summary>
    public override void OnStackCC(BaseControlEffect newAddedCC) =>
        self.EntityStat.SetNewShieldValue(((ShieldBless)newAddedCC).shieldValue);
}
