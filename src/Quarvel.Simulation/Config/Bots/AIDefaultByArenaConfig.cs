/*
 * Gives the bot levels and weights that AIValueSearchHelper expands into weighted lists, finding
 * rows by their place in the sheet.
 */
namespace Quarvel.Simulation;

public sealed class AIDefaultByArenaConfig : ConfigSheet<AIDefaultByArenaConfigData>;

/// The levels that bots bring to an arena, with their weights.
public sealed class AIDefaultByArenaConfigData
{
    public int Arena { get; set; }
    public int[] Commonlevel { get; set; } = [];
    /// <summary>
    /// Pairs with the level array by place, as do the other weights; a shorter weight array makes
    /// GetLevelDistribution throw.
    /// </summary>
    public int[] Commonlvweight { get; set; } = [];
    public int[] Rarelevel { get; set; } = [];
    public int[] Rarelvweight { get; set; } = [];
    public int[] Epiclevel { get; set; } = [];
    public int[] Epiclvweight { get; set; } = [];
    public int[] Legendlevel { get; set; } = [];
    public int[] Legendlvweight { get; set; } = [];
    public int[] Castlelevel { get; set; } = [];
    public int[] Castlelvweight { get; set; } = [];
}
