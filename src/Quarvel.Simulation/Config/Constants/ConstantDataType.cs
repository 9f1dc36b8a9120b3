/*
 * Picks the parser for a constant's text; None leaves it a string.
 */
namespace Quarvel.Simulation;

public enum ConstantDataType
{
    None,
    Int,
    Float,
    Bool,
}
