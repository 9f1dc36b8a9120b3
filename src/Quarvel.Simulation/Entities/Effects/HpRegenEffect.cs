namespace Quarvel.Simulation;

/// Heals at once; the rest of its time only shows it.
public class HpRegenEffect : BaseControlEffect
{
    public HpRegenEffect(BaseGameEntity unit, float duration, float value) : base(unit)
    {
        SetDuration(duration);
        self.AddHp(value);
    }

    public override EVisualEffect GetEffectType() => EVisualEffect.HpRegen;
    public override bool IsHardCC() => false;
    public override bool IsCCStackable() => false;
}
