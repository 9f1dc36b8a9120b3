using System.Security.Cryptography;

namespace Quarvel.Simulation;

/// The game's data files, copied beside every program that is built.
public static class GameFiles
{
    public static string Root { get; } = Path.Combine(AppContext.BaseDirectory, "data");

    private static readonly Lazy<string> sheetsMark = new(MarkSheets);

    /// Another one as soon as anything in the sheets is changed.
    public static string SheetsMark => sheetsMark.Value;

    public static string Sheet(ConfigSheet sheet) => Path.Combine(Root, sheet.Folder, sheet.FileName + ".json");
    public static string Map(int mapId) => Path.Combine(Root, "maps", $"MapData{mapId}.txt");
    public static string Bot(AIBotId bot) => Path.Combine(Root, "bots", bot + ".json");

    private static string MarkSheets()
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var file in Directory.GetFiles(Path.Combine(Root, "sheets")).Order(StringComparer.Ordinal))
            hash.AppendData(File.ReadAllBytes(file));
        return Convert.ToHexString(hash.GetHashAndReset());
    }
}
