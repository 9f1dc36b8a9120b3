/*
 * Hides and holds the unit from the constructor on, then undoes both and moves it in OnExit, which
 * the inherited countdown calls.
 */
using System.Numerics;

namespace Quarvel.Simulation;

/// Takes the unit away and sets it down somewhere else when the time is over.
public class TeleportEffect : BaseControlEffect
{
    /// <summary>
    /// Fixed at the start, so the landing place does not follow anything that moves in the
    /// meantime.
    /// </summary>
    private readonly Vector2 landing;

    public TeleportEffect(BaseGameEntity unit, float duration, Vector2 teleportPosition) : base(unit)
    {
        landing = teleportPosition;
        SetDuration(duration);
        self.isInvisible = true;
        // Position is still the old one during the wait; only OnExit writes the new one.
        self.EntityStat.moveData.freezeCount++;
    }

    public override EVisualEffect GetEffectType() => EVisualEffect.Teleport;
    public override bool IsHardCC() => true;
    public override bool IsCCStackable() => false;

    public override void OnExit()
    {
        base.OnExit();
        self.isInvisible = false;
        self.EntityStat.moveData.freezeCount--;
        self.Position = landing;
    }

    public override void OnStackCC(BaseControlEffect newAddedCC)
    {
    }
}
