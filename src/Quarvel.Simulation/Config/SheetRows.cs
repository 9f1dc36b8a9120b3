namespace Quarvel.Simulation;

internal static class SheetRows
{
    /// Rows by their id; of rows that share one, the first counts.
    public static Dictionary<int, TRow> FirstById<TRow>(this TRow[] rows, Func<TRow, int> id)
    {
        var byId = new Dictionary<int, TRow>(rows.Length);
        foreach (var row in rows)
            byId.TryAdd(id(row), row);
        return byId;
    }
}
