/*
 * Drains hit points directly through AddHp, past the damage modifiers, until its time runs out.
 */
namespace Quarvel.Simulation;

/// Damage over time that no shield stops.
public class BurnHpEffect : BaseControlEffect
{
    private readonly float burnValue;

    public BurnHpEffect(BaseGameEntity unit, float duration, float damage) : base(unit)
    {
        SetDuration(duration);
        // The damage given is per second, split over the server's frames.
        burnValue = damage / BattleConfigs.SERVER_FPS;
    }

    public override EVisualEffect GetEffectType() => EVisualEffect.Stun;
    public override bool IsHardCC() => false;
    public override bool IsCCStackable() => false;

    public override void OnUpdate(float dt)
    {
        // Time is counted first, so the update that ends the effect burns nothing.
        base.OnUpdate(dt);
        if (isActive)
            self.AddHp(-burnValue);
    }
}
