/*
 * Gives a troop its MeleeAttackModule when Init calls CreateAttackBehaviour, last of its hooks.
 */
namespace Quarvel.Simulation;

public class BaseMeleeTroopEntity : TroopEntity
{
    public override void CreateAttackBehaviour() => attackModule = new MeleeAttackModule(this, _battleSimulator);
}
