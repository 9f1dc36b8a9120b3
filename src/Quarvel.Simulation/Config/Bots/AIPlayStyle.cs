/*
 * Tells whether a position row serves attack, defence or both.
 */
namespace Quarvel.Simulation;

public enum AIPlayStyle
{
    offensive,
    defensive,
    both,
}
