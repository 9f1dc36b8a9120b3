/*
 * Lists the kinds of attack a card row can name.
 */
namespace Quarvel.Simulation;

public enum AttackType
{
    Melee,
    Ranged,
    Building,
    Spell,
}
