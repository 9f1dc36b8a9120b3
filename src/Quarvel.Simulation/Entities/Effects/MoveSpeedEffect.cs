/*
 * Changes the unit's speed buff by a proportion for a limited time.
 */
namespace Quarvel.Simulation;

public class MoveSpeedEffect : BaseControlEffect
{
    /// <summary>
    /// Kept so that OnExit takes off exactly what the constructor added: 0.2 on entry is answered
    /// by -0.2.
    /// </summary>
    private readonly float value;

    public MoveSpeedEffect(BaseGameEntity unit, float duration, float value) : base(unit)
    {
        this.value = value;
        SetDuration(duration);
        self.EntityStat.moveData.AddBuffProportion(value);
    }

    public override EVisualEffect GetEffectType() => EVisualEffect.Stun;
    public override bool IsHardCC() => false;
    public override bool IsCCStackable() => false;

    public override void OnExit()
    {
        base.OnExit();
        self.EntityStat.moveData.AddBuffProportion(-value);
    }
}
