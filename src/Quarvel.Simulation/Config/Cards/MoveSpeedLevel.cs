/*
 * The number of a level is its index in the constants' move speed lists, so both must keep one
 * order.
 */
namespace Quarvel.Simulation;

public enum MoveSpeedLevel
{
    Immobile,
    Slow,
    Medium,
    Fast,
    VeryFast,
}
