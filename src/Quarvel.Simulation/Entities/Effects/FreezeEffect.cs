/*
 * Holds a unit by raising freezeCount and lowering it on exit; being a count, it can overlap with
 * a stun or a teleport.
 */
namespace Quarvel.Simulation;

public class FreezeEffect : BaseControlEffect
{
    public FreezeEffect(BaseGameEntity unit, float stunDuration) : base(unit)
    {
        SetDuration(stunDuration);
        self.EntityStat.moveData.freezeCount++;
    }

    public override EVisualEffect GetEffectType() => EVisualEffect.Freeze;
    public override bool IsHardCC() => true;
    /// <summary>
    /// Times add up: 2 seconds left and a new 3 make 5.
    /// </summary>
    public override bool IsCCStackable() => true;

    public override void OnExit()
    {
        base.OnExit();
        self.EntityStat.moveData.freezeCount--;
    }
}
