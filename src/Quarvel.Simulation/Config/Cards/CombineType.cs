/*
 * Numbers the combine kinds from 0, so an unset field reads as Single.
 */
namespace Quarvel.Simulation;

public enum CombineType
{
    Single,
    Combination,
    Summon,
}
