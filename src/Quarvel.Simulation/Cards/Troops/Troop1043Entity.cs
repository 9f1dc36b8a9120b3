namespace Quarvel.Simulation;

/// Leaves a lit firework behind when he falls.
public class Troop1043Entity : Troop1015Entity
{
    public override bool IsSpawnTroopOnDealDamage() => false;

    public override bool IsDieInstantAfterDealDamage() => false;
}
