/*
 * Gathers faults through a whole test instead of stopping at the first: Each and Unique run over
 * the rows, their rule calls end in Check, and NoFaults fails with the collected lines. A test has
 * to end with NoFaults, or its faults stay unseen. xUnit makes a new instance for each test, so
 * the list starts empty.
 */
namespace Quarvel.Simulation.Tests;

/// Collects what is wrong in the data files, each fault with its file, row and column.
public abstract class DataRules
{
    protected delegate void Rule(bool holds, string column, string what);

    protected readonly GameSheets sheets = new();
    private readonly List<string> faults = [];

    protected CardConfigData[] Cards => sheets.Get<CardConfig>().dataArray;
    protected int ArenaCount => sheets.Get<ArenaConfig>().dataArray.Length;
    protected CardConfigData? Card(int id) => Array.Find(Cards, card => card.Id == id);
    protected static bool IsPack(int id) => Enum.IsDefined((CardPackType)id);
    protected static bool Names<TEnum>(string text) where TEnum : struct, Enum => Enum.TryParse<TEnum>(text, out _);

    protected void Each<TRow>(ConfigSheet<TRow> sheet, Action<TRow, int, Rule> rules)
    {
        for (var i = 0; i < sheet.dataArray.Length; i++)
            rules(sheet.dataArray[i], i, (holds, column, what) =>
                Check(holds, $"{sheet.GetType().Name}.json, row {i + 1}, {column.ToLowerInvariant()}: {what}"));
    }

    protected void Unique<TRow, TKey>(ConfigSheet<TRow> sheet, string column, Func<TRow, TKey> key) where TKey : notnull
    {
        var known = new HashSet<TKey>();
        // Add gives false for a key already in the set, so the fault falls on the later row.
        Each(sheet, (row, _, rule) => rule(known.Add(key(row)), column, $"{key(row)} stands there twice"));
    }

    protected void Check(bool holds, string fault)
    {
        if (!holds)
            faults.Add(fault);
    }

    protected void NoFaults() => Assert.True(faults.Count == 0, string.Join('\n', faults));
}
