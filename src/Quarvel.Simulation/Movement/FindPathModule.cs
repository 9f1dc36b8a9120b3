namespace Quarvel.Simulation;

/// Finds the way around buildings and obstacles, as the few cells at which it turns.
public class FindPathModule(GameMovement gameMovement)
{
    private const int Width = MapData.moveGridWidth;
    private const int Height = MapData.moveGridHeight;

    private static readonly (int x, int y)[] dirs = [(0, 1), (-1, 0), (1, 0), (0, -1)];

    // A cell is y * Width + x. Marks of earlier searches are older numbers, so nothing is cleared.
    private readonly int[] queue = new int[Width * Height];
    private readonly int[] flag = new int[Width * Height];
    private readonly int[] track = new int[Width * Height];
    private readonly List<(int x, int y)> corners = [];
    private int flagCount;
    private int queued;

    /// Fills the path with the cell beside the start, every corner and the goal; leaves it empty when there is no way.
    /// The goal itself may lie on an obstacle.
    public void FindPath((int x, int y) start, (int x, int y) goal, Queue<(int x, int y)> path)
    {
        path.Clear();
        if (IsWalledIn(goal, start))
            return;
        flagCount++;
        queued = 0;
        var startIndex = start.y * Width + start.x;
        var goalIndex = goal.y * Width + goal.x;
        flag[startIndex] = flagCount;
        foreach (var dir in dirs)
            Visit(start.x + dir.x, start.y + dir.y, -1, goalIndex);

        for (var next = 0; next < queued; next++)
        {
            var cell = queue[next];
            if (cell == goalIndex)
            {
                TraceBackPath(goal, path);
                return;
            }
            var (y, x) = Math.DivRem(cell, Width);
            foreach (var dir in dirs)
                Visit(x + dir.x, y + dir.y, cell, goalIndex);
        }
    }

    /// Most searches toward a castle end here, and would else look at the whole field in vain.
    private bool IsWalledIn((int x, int y) goal, (int x, int y) start)
    {
        foreach (var dir in dirs)
        {
            var beside = (x: goal.x + dir.x, y: goal.y + dir.y);
            if (beside == start || (gameMovement.IsInsideMoveGrid(beside) && !gameMovement.IsInvalidCell(beside)))
                return false;
        }
        return true;
    }

    private void Visit(int x, int y, int comeFrom, int goal)
    {
        if ((uint)x >= Width || (uint)y >= Height)
            return;
        var cell = y * Width + x;
        if (flag[cell] == flagCount || (cell != goal && gameMovement.IsInvalidCell((x, y))))
            return;
        flag[cell] = flagCount;
        track[cell] = comeFrom < 0 ? cell : comeFrom;
        queue[queued++] = cell;
    }

    private void TraceBackPath((int x, int y) goal, Queue<(int x, int y)> path)
    {
        corners.Clear();
        corners.Add(goal);
        var current = goal;
        while (true)
        {
            var (y, x) = Math.DivRem(track[current.y * Width + current.x], Width);
            if ((x, y) == current)
                break;
            if (corners.Count >= 2 && RunsStraightOn(corners[^2], corners[^1], (x, y)))
                corners[^1] = (x, y);
            else
                corners.Add((x, y));
            current = (x, y);
        }
        for (var i = corners.Count - 1; i >= 0; i--)
            path.Enqueue(corners[i]);
    }

    private static bool RunsStraightOn((int x, int y) before, (int x, int y) last, (int x, int y) next) =>
        (next.x - last.x) * (last.x - before.x) > 0 || (next.y - last.y) * (last.y - before.y) > 0;
}
