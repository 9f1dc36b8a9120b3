/*
 * The number is the tens digit of a raw map cell, so reordering would change what stored maps
 * mean.
 */
namespace Quarvel.Simulation;

public enum MapObjectType
{
    Empty,
    Obstacle,
    ManaTower,
}
