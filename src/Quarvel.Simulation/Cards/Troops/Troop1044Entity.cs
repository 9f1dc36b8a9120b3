namespace Quarvel.Simulation;

/// Inside there is always another one.
public class Troop1044Entity : Troop1015Entity
{
    public override bool IsSpawnTroopOnDealDamage() => false;

    public override bool IsDieInstantAfterDealDamage() => false;
}
