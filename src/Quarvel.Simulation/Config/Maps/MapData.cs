/*
 * Builds the walking grid from a coarser-coded raw map whose cells hold object × 10 + direction.
 * FromRawGrid samples a raw cell for each grid cell, collects the mana towers separately, then
 * opens the rim of the obstacles. Grid and raw map are matched through field coordinates centred
 * on 0. Towers are kept as positions only and do not appear in mapObjects.
 */
namespace Quarvel.Simulation;

/// The grid that units walk on: a direction and an object for each cell.
public sealed class MapData
{
    public const int moveGridWidth = 61;
    public const int moveGridHeight = 81;
    /// <summary>
    /// The same number as MapObjectType.Obstacle.
    /// </summary>
    public const int obstacleCode = 1;

    /// <summary>
    /// Codes 1 to 4 are steps in dirs; 0 is no direction.
    /// </summary>
    public readonly int[,] dirMap;
    public readonly int[,] mapObjects;
    public readonly List<(int x, int y)> manaTowerPosList = [];
    public readonly int width;
    public readonly int height;

    /// The step of direction code i + 1.
    public static readonly (int x, int y)[] dirs = [(-1, 0), (0, 1), (1, 0), (0, -1)];

    public MapData(int width, int height)
    {
        this.width = width;
        this.height = height;
        dirMap = new int[width, height];
        mapObjects = new int[width, height];
    }

    /// <summary>
    /// GrindObstacle comes last because it reads the directions and objects that TakeCells fills
    /// in.
    /// </summary>
    public static MapData FromRawGrid(int[,] raw)
    {
        var map = new MapData(moveGridWidth, moveGridHeight);
        map.TakeCells(raw);
        map.TakeManaTowers(raw);
        map.GrindObstacle();
        return map;
    }

    /// <summary>
    /// The horizontal part wins: (-1, 1) gives 1, (0, 1) gives 2 and (0, 0) gives 0.
    /// </summary>
    public static int GetDirCode(int x, int y) => x < 0 ? 1 : y > 0 ? 2 : x > 0 ? 3 : y < 0 ? 4 : 0;

    /// Opens the rim of obstacles, so that units pushed onto it can leave.
    public void GrindObstacle()
    {
        // Cells are opened only after the scan. Opened at once, they would count as free
        // neighbours for the next ones, and the opening would eat its way into the obstacle.
        var opened = new List<(int x, int y)>();
        // The outermost cells are left out, so that every neighbour looked up lies inside the
        // grid.
        for (var x = 1; x < width - 1; x++)
            for (var y = 1; y < height - 1; y++)
            {
                if (mapObjects[x, y] != obstacleCode)
                    continue;
                // Skips cells walled in on all sides (−1) and those whose first free neighbour has
                // no direction (0).
                var direction = GetAdjacentValidCellDirCode(x, y);
                if (direction <= 0)
                    continue;
                dirMap[x, y] = direction;
                opened.Add((x, y));
            }
        foreach (var (x, y) in opened)
            mapObjects[x, y] = 0;
    }

    /// The direction of the first free neighbour; −1 when all four are obstacles.
    public int GetAdjacentValidCellDirCode(int x, int y)
    {
        // Looks left, up, right, then down, and returns the way that neighbour leads, not the step
        // to it. Only cells off the grid's edge may be asked for, since bounds are not checked.
        foreach (var step in dirs)
            if (mapObjects[x + step.x, y + step.y] != obstacleCode)
                return dirMap[x + step.x, y + step.y];
        return -1;
    }

    private const float HalfRawWidth = BattleConfigs.rawMapWidth * BattleConfigs.rawMapCellLen / 2;
    private const float HalfRawHeight = BattleConfigs.rawMapHeight * BattleConfigs.rawMapCellLen / 2;

    private void TakeCells(int[,] raw)
    {
        const float cellWidth = 2 * BattleConfigs.OFFSET_X / moveGridWidth;
        const float cellHeight = 2 * BattleConfigs.OFFSET_Y / moveGridHeight;
        for (var i = 0; i < width; i++)
            for (var j = 0; j < height; j++)
            {
                // The centre of the grid cell in field coordinates, held to the raw map's edge
                // where the field reaches beyond it.
                var x = Math.Clamp(cellWidth * (i + 0.5f) - BattleConfigs.OFFSET_X, -HalfRawWidth, HalfRawWidth);
                var y = Math.Clamp(cellHeight * (j + 0.5f) - BattleConfigs.OFFSET_Y, -HalfRawHeight, HalfRawHeight);
                // Scales the edges to the first and last raw column and rounds to the nearest: x =
                // 0 falls on (rawMapWidth - 1) / 2.
                var column = (int)MathF.Round((HalfRawWidth + x) / (2 * HalfRawWidth) * (BattleConfigs.rawMapWidth - 1));
                var row = (int)MathF.Round((HalfRawHeight + y) / (2 * HalfRawHeight) * (BattleConfigs.rawMapHeight - 1));
                var value = raw[column, row];
                // A value of 12 splits into direction 2 and object 1, an obstacle.
                dirMap[i, j] = value % 10;
                // A tower's cell keeps object 0, so it counts as free ground.
                if (!IsManaTower(value))
                    mapObjects[i, j] = value / 10;
            }
    }

    /// <summary>
    /// Goes over raw cells rather than grid cells, so each raw tower gives one position even if
    /// several grid cells sample it.
    /// </summary>
    private void TakeManaTowers(int[,] raw)
    {
        for (var i = 0; i < BattleConfigs.rawMapWidth; i++)
            for (var j = 0; j < BattleConfigs.rawMapHeight; j++)
            {
                if (!IsManaTower(raw[i, j]))
                    continue;
                // The centre of the raw cell in field coordinates, turned into a grid index below
                // by shifting, scaling and cutting the fraction.
                var x = -HalfRawWidth + (i + 0.5f) * BattleConfigs.rawMapCellLen;
                var y = -HalfRawHeight + (j + 0.5f) * BattleConfigs.rawMapCellLen;
                manaTowerPosList.Add((
                    (int)Math.Clamp((x + BattleConfigs.OFFSET_X) * BattleConfigs.reverseWidth * width, 0, width - 1),
                    (int)Math.Clamp((y + BattleConfigs.OFFSET_Y) * BattleConfigs.reverseHeight * height, 0, height - 1)));
            }
    }

    /// <summary>
    /// Tens digit 2 is MapObjectType.ManaTower, with any direction in the last digit.
    /// </summary>
    private static bool IsManaTower(int value) => value is >= 20 and <= 29;
}
