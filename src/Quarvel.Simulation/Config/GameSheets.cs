using System.Collections.Concurrent;
using System.Text.Json;

namespace Quarvel.Simulation;

/// The built-in sheets, each read from its file when it is first asked for.
/// Made over others, it has those but for what is replaced in it.
public sealed class GameSheets(GameSheets? others = null)
{
    private readonly ConcurrentDictionary<Type, ConfigSheet> sheets = new();

    public TSheet Get<TSheet>() where TSheet : ConfigSheet, new() =>
        (TSheet)sheets.GetOrAdd(typeof(TSheet), _ => others?.Get<TSheet>() ?? Read<TSheet>());

    /// Puts another copy in place of the built-in one, for the server's sheets and for tests.
    public void Replace<TSheet>(TSheet sheet) where TSheet : ConfigSheet, new() => sheets[typeof(TSheet)] = sheet;

    private static TSheet Read<TSheet>() where TSheet : ConfigSheet, new()
    {
        var sheet = new TSheet { SheetName = typeof(TSheet).Name };
        try
        {
            sheet.ReadRows(File.ReadAllText(GameFiles.Sheet(sheet)));
            return sheet;
        }
        catch (JsonException failure)
        {
            var column = failure.Path?.Split('.')[^1] ?? "";
            // A comma too many or too few is in no column.
            var what = failure.InnerException is JsonException { Message: var reason } ? reason.Split('.')[0] : column + ": cannot be read";
            // A row fills a line, and the first line opens the list.
            throw new InvalidDataException($"{sheet.FileName}.json, row {failure.LineNumber}, {what}");
        }
    }
}
