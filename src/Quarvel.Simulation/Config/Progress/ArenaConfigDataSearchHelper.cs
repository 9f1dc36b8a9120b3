/*
 * Answers questions about arenas by scanning the arena rows, which must stand in ascending order
 * of Upthreshold for the lookup by trophies to hold.
 */
namespace Quarvel.Simulation;

public sealed class ArenaConfigDataSearchHelper(ArenaConfigData[] dataArray)
{
    /// <summary>
    /// A row at or above this threshold counts as the top arena; GetCurrentMaxArenaID gives 0 when
    /// none reaches it.
    /// </summary>
    private const int NoWayUp = 10000000;

    public string? GetArenaNameKey(int arena) => GetRow(arena)?.Namekey;

    public int GetArenaUpThreshold(int arena) => GetRow(arena)?.Upthreshold ?? 0;

    public int GetCurrentMaxArenaID() => Array.Find(dataArray, row => row.Upthreshold >= NoWayUp)?.Arena ?? 0;

    /// 0 below the first threshold, which callers take for arena 1.
    public int GetArenaIDByTrophy(int inputTrophy) =>
        Array.FindLast(dataArray, row => row.Upthreshold <= inputTrophy) is { } left ? left.Arena + 1 : 0;

    private ArenaConfigData? GetRow(int arena) => Array.Find(dataArray, row => row.Arena == arena);
}
