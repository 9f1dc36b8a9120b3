namespace Quarvel.Simulation;

/// The game's data files, copied beside every program that is built.
public static class GameFiles
{
    public static string Root { get; } = Path.Combine(AppContext.BaseDirectory, "data");

    public static string Sheet(ConfigSheet sheet) => Path.Combine(Root, sheet.Folder, sheet.GetType().Name + ".json");
    public static string Map(int mapId) => Path.Combine(Root, "maps", $"MapData{mapId}.txt");
    public static string Bot(AIBotId bot) => Path.Combine(Root, "bots", bot + ".json");
}
