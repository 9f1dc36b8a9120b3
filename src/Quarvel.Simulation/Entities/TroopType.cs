/*
 * Kinds of entity, by which targeting, damage and hero events differ.
 */
namespace Quarvel.Simulation;

public enum TroopType
{
    Hero = 0,
    Troop = 1,
    Tower = 2,
    Spell = 3,
    HeroSkill = 4,
    ManaSpring = 5,
    Castle = 6,
    Projectile = 7,
    ManaDrop = 8,
    CrystalArcane = 9,
}
