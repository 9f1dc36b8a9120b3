namespace Quarvel.Simulation;

public static class SheetRows
{
    /// Rows by a key of their own. Whoever gave one out twice hears where.
    public static Dictionary<TKey, TRow> ByKey<TKey, TRow>(this TRow[] rows, Func<TRow, TKey> key) where TKey : notnull
    {
        var byKey = new Dictionary<TKey, TRow>(rows.Length);
        for (var i = 0; i < rows.Length; i++)
            if (!byKey.TryAdd(key(rows[i]), rows[i]))
                throw new InvalidDataException($"{typeof(TRow).Name.Replace("Data", "")}.json, row {i + 1}: {key(rows[i])} stands there twice");
        return byKey;
    }

    /// Rows by their id; of rows that share one, the first counts.
    internal static Dictionary<int, TRow> FirstById<TRow>(this TRow[] rows, Func<TRow, int> id)
    {
        var byId = new Dictionary<int, TRow>(rows.Length);
        foreach (var row in rows)
            byId.TryAdd(id(row), row);
        return byId;
    }
}
