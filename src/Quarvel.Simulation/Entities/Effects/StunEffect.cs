/*
 * Holds a unit through freezeCount, raised in the constructor and lowered once in OnExit.
 */
namespace Quarvel.Simulation;

public class StunEffect : BaseControlEffect
{
    public StunEffect(BaseGameEntity unit, float stunDuration) : base(unit)
    {
        SetDuration(stunDuration);
        self.EntityStat.moveData.freezeCount++;
    }

    public override EVisualEffect GetEffectType() => EVisualEffect.Stun;
    public override bool IsHardCC() => true;
    /// <summary>
    /// The longer time wins: 3 seconds left and a new 2 stay 3.
    /// </summary>
    public override bool IsCCStackable() => false;

    public override void OnExit()
    {
        base.OnExit();
        self.EntityStat.moveData.freezeCount--;
    }
}
