/*
 * Checks the direction maps on small or empty grids with known answers, and the reading and
 * writing of drawn maps.
 */
namespace Quarvel.Simulation.Tests;

public class MapTests
{
    [Fact]
    public void Cells_of_an_empty_map_lead_to_the_enemy_castle()
    {
        var map = MapDirections.Direct(new MapObjectType[19, 29]);

        Assert.Equal(
            [2, 3, 1, 4, 3, 2],
            [map[0, 0], map[2, 14], map[18, 28], map[9, 27], map[8, 26], map[12, 5]]);
    }

    [Fact]
    public void Cells_of_an_obstacle_lead_out_by_the_shortest_way()
    {
        var objects = new MapObjectType[19, 29];
        // Each cell is also set at its point mirrored through the centre: the block at x 4 to 6, y
        // 10 to 12 has its twin at x 12 to 14, y 16 to 18.
        for (var x = 4; x <= 6; x++)
            for (var y = 10; y <= 12; y++)
                objects[x, y] = objects[18 - x, 28 - y] = MapObjectType.Obstacle;

        var map = MapDirections.Direct(objects);

        Assert.Equal([11, 13, 12, 14], [map[5, 11], map[6, 11], map[5, 12], map[5, 10]]);
    }

    [Fact]
    public void Only_the_rim_of_an_obstacle_opens_for_units_pushed_onto_it()
    {
        var map = new MapData(7, 7);
        for (var x = 2; x <= 4; x++)
            for (var y = 2; y <= 4; y++)
                map.mapObjects[x, y] = MapData.obstacleCode;
        map.dirMap[1, 3] = 4;
        // Gives the corner (2, 4) a neighbour with a direction, which still must not open it.
        map.dirMap[2, 5] = 3;

        map.GrindObstacle();

        // The rim cell (2, 3) becomes free and takes over the 4 of its neighbour (1, 3). The
        // middle (3, 3) touches only obstacle cells and stays closed.
        Assert.Equal((0, 4), (map.mapObjects[2, 3], map.dirMap[2, 3]));
        Assert.Equal(1, map.mapObjects[3, 3]);
        // Its first free neighbour has no direction, so this corner stays closed.
        Assert.Equal(1, map.mapObjects[2, 4]);
    }

    [Theory]
    [InlineData("")]
    [InlineData("[[1,2],[3]]")]
    [InlineData("[1,2")]
    [InlineData("....\n....")]
    public void A_text_that_is_no_map_gives_none(string text) => Assert.Null(RawMap.Read(text));

    [Fact]
    public void A_drawn_map_survives_the_way_over_the_wire()
    {
        var drawn = RawMap.Load(2000)!;

        Assert.Equal(drawn, RawMap.Read(RawMap.ToJson(drawn)));
    }
}
