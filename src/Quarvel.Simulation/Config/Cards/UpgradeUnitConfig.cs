/*
 * Holds upgrade prices by level; one upgrade can take its copies from one row and its gold and
 * experience from another.
 */
namespace Quarvel.Simulation;

public sealed class UpgradeUnitConfig : ConfigSheet<UpgradeUnitConfigData>;

public sealed class UpgradeUnitConfigData
{
    /// The level reached.
    public int Level { get; set; }
    /// <summary>
    /// Looked up by steps within the rarity: with start level 3, going from 3 to 4 reads row 2 here
    /// but row 4 for gold.
    /// </summary>
    public int Duplicationrequire { get; set; }
    public int Goldrequire { get; set; }
    public int Expreceive { get; set; }
}
