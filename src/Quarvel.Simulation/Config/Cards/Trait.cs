/*
 * Numbers the card traits from 0, so an unset field reads as None.
 */
namespace Quarvel.Simulation;

public enum Trait
{
    None,
    Single,
    Splash,
    Swarm,
    Spell,
    Building,
    Destroyer,
    Skill,
}
