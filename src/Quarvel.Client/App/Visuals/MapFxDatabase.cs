using Quarvel.Rules;

namespace Quarvel.Client.App;

/// What moves over a battlefield; one is drawn by weight.
public sealed record MapEffectData(int mapId, int[] mapFxId, int[] weight);

/// What appears beside a battlefield, and for how many seconds.
public sealed record MapDecoData(int mapId, int[] mapDecoId, int[] duration, int[] weight);

/// Every field has the air of its arena; the same things pass over all of them.
public sealed class MapFxDatabase
{
    public List<MapEffectData> MapEffectDatas = [.. BattleMaps.All.Select(map => new MapEffectData(map, [1], [1]))];

    // Gulls, a cloud, a kite, wild geese, a gust of wind; now and then nothing.
    public List<MapDecoData> MapDecoDatas = [.. BattleMaps.All.Select(map => new MapDecoData(map, [1, 2, 3, 4, 5, -1], [10, 16, 15, 12, 7, 0], [25, 20, 15, 15, 15, 10]))];
}
