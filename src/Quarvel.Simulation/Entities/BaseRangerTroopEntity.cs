/*
 * Gives a troop its RangerAttackModule, through the same Init hook as melee troops.
 */
namespace Quarvel.Simulation;

public class BaseRangerTroopEntity : TroopEntity
{
    public override void CreateAttackBehaviour() => attackModule = new RangerAttackModule(this, _battleSimulator);
}
