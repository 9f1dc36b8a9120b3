namespace Quarvel.Simulation;

/// How wide a unit's custom value is in the next snapshot.
public enum EntityCustomValueType
{
    none = 0,
    valueSmallerThan_2 = 1,
    valueSmallerThan_16 = 2,
    valueSmallerThan_256 = 3,
}
