namespace Quarvel.Simulation;

/// Finds which way a unit without a target walks from each cell of a raw map:
/// to the enemy castle over free ground, and out of an obstacle by the shortest way.
public sealed class MapDirections
{
    public static readonly (int x, int y) EnemyCastle = (9, 26);

    private const int Width = BattleConfigs.rawMapWidth;
    private const int Height = BattleConfigs.rawMapHeight;
    private const int Up = 2;

    private static readonly (int x, int y)[] PreferUp = [(0, 1), (-1, 0), (1, 0), (0, -1)];
    private static readonly (int x, int y)[] PreferLeft = [(-1, 0), (0, 1), (1, 0), (0, -1)];
    private static readonly (int x, int y)[] PreferRight = [(1, 0), (0, 1), (-1, 0), (0, -1)];

    private readonly MapObjectType[,] objects;
    private readonly (int x, int y)[,] track = new (int, int)[Width, Height];
    private readonly int[,] flag = new int[Width, Height];
    private readonly Queue<(int x, int y)> queue = new();
    private int flagCount;

    public MapDirections(MapObjectType[,] objects) => this.objects = objects;

    /// The raw map grid of these objects: object × 10 + direction.
    public static int[,] Direct(MapObjectType[,] objects)
    {
        var search = new MapDirections(objects);
        var grid = new int[Width, Height];
        for (var x = 0; x < Width; x++)
            for (var y = 0; y < Height; y++)
                grid[x, y] = (int)objects[x, y] * 10 + search.GetDirection((x, y));
        return grid;
    }

    public int GetDirection((int x, int y) cell)
    {
        if (cell == EnemyCastle)
            return Up;
        var path = FindPath(cell);
        // A spring has no way of its own kind to the castle: units pass it straight ahead.
        return path.Count == 0 ? Up : MapData.GetDirCode(path[0].x - cell.x, path[0].y - cell.y);
    }

    /// The cells from the start, which is left out, to its goal; empty when there is no way.
    public List<(int x, int y)> FindPath((int x, int y) start)
    {
        queue.Clear();
        flagCount++;
        flag[start.x, start.y] = flagCount;
        var steps = StepsFrom(start);
        var kind = objects[start.x, start.y];

        foreach (var step in steps)
        {
            var next = (x: start.x + step.x, y: start.y + step.y);
            Visit(next, next, kind);
        }
        while (queue.TryDequeue(out var cell))
        {
            if (IsGoal(cell, kind))
                return TraceBackPath(cell);
            foreach (var step in steps)
                Visit((cell.x + step.x, cell.y + step.y), cell, kind);
        }
        return [];
    }

    private void Visit((int x, int y) cell, (int x, int y) from, MapObjectType kind)
    {
        if (cell.x is < 0 or >= Width || cell.y is < 0 or >= Height || flag[cell.x, cell.y] == flagCount)
            return;
        if (objects[cell.x, cell.y] != kind && !IsGoal(cell, kind))
            return;
        flag[cell.x, cell.y] = flagCount;
        track[cell.x, cell.y] = from;
        queue.Enqueue(cell);
    }

    private bool IsGoal((int x, int y) cell, MapObjectType kind) =>
        kind == MapObjectType.Obstacle ? objects[cell.x, cell.y] == MapObjectType.Empty : cell == EnemyCastle;

    private List<(int x, int y)> TraceBackPath((int x, int y) cell)
    {
        List<(int x, int y)> path = [cell];
        while (track[cell.x, cell.y] != cell)
            path.Add(cell = track[cell.x, cell.y]);
        path.Reverse();
        return path;
    }

    /// Lanes bend toward the flanks first, so that the two sides of the field are both walked.
    private static (int x, int y)[] StepsFrom((int x, int y) start) => start switch
    {
        (<= 2, >= 13 and <= 15) => PreferRight,
        (<= 8, <= 15) => PreferLeft,
        (<= 8, _) => PreferUp,
        (_, <= 9) => PreferRight,
        _ => PreferUp,
    };
}
