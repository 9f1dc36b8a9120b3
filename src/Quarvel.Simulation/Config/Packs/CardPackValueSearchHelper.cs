/*
 * Groups the card pack rows by type once, then answers by type alone or by type and arena, where
 * the arena is a place in the type's list counted from 1.
 */
namespace Quarvel.Simulation;

public sealed class CardPackValueSearchHelper
{
    private readonly Dictionary<CardPackType, List<CardPackConfigData>> rowsByType = [];

    public CardPackValueSearchHelper(CardPackConfigData[] dataArray)
    {
        foreach (var type in Enum.GetValues<CardPackType>())
            rowsByType[type] = [.. dataArray.Where(row => row.CARDPACKTYPE == type)];
    }

    public List<CardPackConfigData>? GetCardPackConfigData(CardPackType type) => rowsByType.GetValueOrDefault(type);

    /// Each type's rows stand in arena order; an arena beyond them gets the nearest row.
    public CardPackConfigData? GetCardPackConfigData(CardPackType type, int arenaID)
    {
        var rows = GetCardPackConfigData(type);
        // With 3 rows, arena 0 gives the first, 2 the second and 9 the third.
        return rows is { Count: > 0 } ? rows[Math.Clamp(arenaID, 1, rows.Count) - 1] : null;
    }
}
