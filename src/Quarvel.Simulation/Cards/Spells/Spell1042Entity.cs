/*
 * Uses the hit schedule of Spell2002Entity with Count as the number of hits. The last hit still
 * sends a KnockbackEffect, but with zero distance and duration.
 */
namespace Quarvel.Simulation;

/// A parade of cats runs over everybody.
public class Spell1042Entity : Spell2002Entity
{
    public override int GetTotalHit() => Math.Max(1, (int)SkillValue(SkillValueType.Count));

    public override bool IsKnockBackEnemy() => false;

    public override float GetKnockbackDuration() => 0;

    public override float GetKnockbackDistance() => 0;

    public override void SendEvenStartAttackCallback() => SetCustomValue(1, EntityCustomValueType.valueSmallerThan_2);
}
