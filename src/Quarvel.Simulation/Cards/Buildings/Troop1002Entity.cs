namespace Quarvel.Simulation;

/// A building that shoots.
public class Troop1002Entity : TowerEntity
{
    public override void CreateAttackBehaviour() => attackModule = new RangerAttackModule(this, _battleSimulator);
}
