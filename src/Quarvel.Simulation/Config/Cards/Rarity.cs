namespace Quarvel.Simulation;

/// <summary>
/// The number of a rarity is its index in lists such as Startlevelbyrarity.
/// </summary>
public enum Rarity
{
    Common,
    Rare,
    Epic,
    Legendary,
    Hero,
    /// <summary>
    /// Counts the rarities above it, so it has to stay last.
    /// </summary>
    Length,
}
