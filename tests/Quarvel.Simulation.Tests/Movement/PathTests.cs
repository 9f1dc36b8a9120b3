/*
 * Checks the routes that FindPathModule writes into a queue as grid cells. A route leaves out the
 * start, names the first step, then each corner, and ends with the goal.
 */
namespace Quarvel.Simulation.Tests;

public class PathTests
{
    private readonly MapData ground = new(MapData.moveGridWidth, MapData.moveGridHeight);
    private readonly Queue<(int x, int y)> path = new();

    [Fact]
    public void A_path_turns_only_at_corners()
    {
        Find((10, 10), (13, 15));
        Assert.Equal([(10, 11), (10, 15), (13, 15)], path);
    }

    [Fact]
    public void A_wall_is_passed_at_its_left_end()
    {
        Wall(18, 22, 12);
        Find((20, 10), (20, 15));
        // Columns 18 to 22 are blocked, so going round by 17 or by 23 costs three columns either
        // way; the tie goes to the left.
        Assert.Equal([(20, 11), (17, 11), (17, 15), (20, 15)], path);
    }

    [Fact]
    public void A_goal_in_a_wall_can_be_reached_but_not_one_behind_it()
    {
        Wall(0, 60, 12);
        var module = Find((20, 10), (20, 12));
        Assert.Equal((20, 12), path.Last());
        // The queue still holds the previous route, so it must be emptied even when no way is
        // found.
        module.FindPath((20, 10), (20, 14), path);
        Assert.Empty(path);
    }

    private FindPathModule Find((int x, int y) start, (int x, int y) goal)
    {
        var module = new GameMovement(ground, ground, GameplayMode.Classic).GetFindPathModule();
        module.FindPath(start, goal, path);
        return module;
    }

    /// <summary>
    /// Walls must be set before Find, which builds the module and searches at once.
    /// </summary>
    private void Wall(int fromColumn, int toColumn, int row)
    {
        for (var x = fromColumn; x <= toColumn; x++)
            ground.mapObjects[x, row] = MapData.obstacleCode;
    }
}
