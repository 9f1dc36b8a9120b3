namespace Quarvel.Simulation;

/// A map as the server sends it; maps are counted from 1.
public sealed class MapDataModel
{
    public int mapId { get; set; }
    public int[,] data { get; set; } = new int[0, 0];
}
