using System.Text.Json;

namespace Quarvel.Simulation;

/// Reads raw map grids: object × 10 + direction for each cell, column first, row 0 on team 0's side.
public static class RawMap
{
    private const int Width = BattleConfigs.rawMapWidth;
    private const int Height = BattleConfigs.rawMapHeight;

    /// The built-in map of that id, or null when there is none.
    public static int[,]? Load(int mapId)
    {
        var path = GameFiles.Map(mapId);
        return File.Exists(path) ? Read(File.ReadAllText(path)) : null;
    }

    /// A map is a drawing, or the finished grid as JSON; null when the text is neither.
    public static int[,]? Read(string text)
    {
        text = text.Trim();
        return text.StartsWith('[') ? ReadGrid(text) : ReadDrawing(text);
    }

    public static bool IsValid(int[,]? grid)
    {
        if (grid == null || grid.GetLength(0) != Width || grid.GetLength(1) != Height)
            return false;
        foreach (var value in grid)
            if (value is < 0 or > 24 || value % 10 > 4)
                return false;
        return true;
    }

    public static string ToJson(int[,] grid) => JsonSerializer.Serialize(
        Enumerable.Range(0, grid.GetLength(0)).Select(x => Enumerable.Range(0, grid.GetLength(1)).Select(y => grid[x, y])));

    private static int[,]? ReadGrid(string json)
    {
        int[][]? columns;
        try
        {
            columns = JsonSerializer.Deserialize<int[][]>(json);
        }
        catch (JsonException)
        {
            return null;
        }
        if (columns?.Length != Width || columns.Any(column => column?.Length != Height))
            return null;

        var grid = new int[Width, Height];
        for (var x = 0; x < Width; x++)
            for (var y = 0; y < Height; y++)
                grid[x, y] = columns[x][y];
        return IsValid(grid) ? grid : null;
    }

    /// Drawn as players see it, team 1 on top: '.' ground, '#' obstacle, 'M' the place of a mana spring.
    private static int[,]? ReadDrawing(string text)
    {
        var lines = text.Split('\n', StringSplitOptions.TrimEntries);
        if (lines.Length != Height || lines.Any(line => line.Length != Width))
            return null;

        var objects = new MapObjectType[Width, Height];
        for (var x = 0; x < Width; x++)
            for (var y = 0; y < Height; y++)
                switch (lines[Height - 1 - y][x])
                {
                    case '.': break;
                    case '#': objects[x, y] = MapObjectType.Obstacle; break;
                    case 'M': objects[x, y] = MapObjectType.ManaTower; break;
                    default: return null;
                }
        return MapDirections.Direct(objects);
    }
}
