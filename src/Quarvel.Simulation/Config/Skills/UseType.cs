/*
 * Tells two ways of use apart; TapToUse, being zero, is the default.
 */
namespace Quarvel.Simulation;

public enum UseType
{
    TapToUse,
    TapAndClickToUse,
}
