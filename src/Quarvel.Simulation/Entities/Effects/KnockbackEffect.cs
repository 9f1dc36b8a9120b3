using System.Numerics;

namespace Quarvel.Simulation;

/// Pushes a hero or a troop; the nearer the source, the further.
public class KnockbackEffect : BaseControlEffect
{
    // A push slows down to nothing in its last frame, so a shorter one would hardly move anybody.
    private const float ShortestPush = 2 * BattleConfigs.FRAME_DELTATIME;

    public KnockbackEffect(
        BaseGameEntity unit,
        BaseGameEntity source,
        float affectRadiusFromSrc,
        Vector2 dir,
        float maxKnockbackDistance,
        float maxKnockbackDuration)
        : base(unit)
    {
        if (unit.TroopType is not (TroopType.Hero or TroopType.Troop))
        {
            SetDuration(0);
            return;
        }
        var distance = SimulatorTools.Length(
            unit.ActivePositionInCirSystem(Vector2.Zero) - source.ActivePositionInCirSystem(Vector2.Zero));
        var share = affectRadiusFromSrc > 0 ? 1 - Math.Min(0.999f, distance / affectRadiusFromSrc) : 1;
        share = share > 0.7f ? 1 : Math.Max(share, 0.4f);
        unit.EntityStat.moveData.AddKnockback(
            dir, Math.Max(0.1f, share * maxKnockbackDistance), Math.Max(ShortestPush, share * maxKnockbackDuration));
        SetDuration(maxKnockbackDuration);
    }

    public override EVisualEffect GetEffectType() => EVisualEffect.Stun;
    public override bool IsHardCC() => true;
    public override bool IsCCStackable() => false;

    public override void OnStackCC(BaseControlEffect newAddedCC)
    {
    }
}
