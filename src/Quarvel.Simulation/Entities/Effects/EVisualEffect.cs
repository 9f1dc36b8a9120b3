namespace Quarvel.Simulation;

/// The kind of a status effect, and its bit in a unit's `ccFlags`.
public enum EVisualEffect
{
    Stun = 0,
    HpRegen = 1,
    Freeze = 2,
    ShieldUp = 3,
    Fx1025 = 10,
    Teleport = 10,
}
