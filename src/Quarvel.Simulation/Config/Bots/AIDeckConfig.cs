/*
 * Holds the premade bot decks that AIValueSearchHelper scores against a player's; its first row is
 * the fallback.
 */
namespace Quarvel.Simulation;

public sealed class AIDeckConfig : ConfigSheet<AIDeckConfigData>;

public sealed class AIDeckConfigData
{
    public int Id { get; set; }
    public int[] Cardidlist { get; set; } = [];
    public int Minarena { get; set; }
}
