/*
 * Names what a castle level unlocks; None is the only value.
 */
namespace Quarvel.Simulation;

public enum UnlockFeature
{
    None,
}
