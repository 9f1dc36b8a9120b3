namespace Quarvel.Simulation;

/// Marks a unit that the chain lightning has already hit.
public class Fx1025 : BaseControlEffect
{
    public Fx1025(BaseGameEntity unit, float duration) : base(unit) => SetDuration(duration);

    public override EVisualEffect GetEffectType() => EVisualEffect.Fx1025;
    public override bool IsHardCC() => false;
    public override bool IsCCStackable() => false;
}
