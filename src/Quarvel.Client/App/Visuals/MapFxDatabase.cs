namespace Quarvel.Client;

/// <summary>What moves over a battlefield; one is drawn by weight.</summary>
public sealed record MapEffectData(int mapId, int[] mapFxId, int[] weight);

/// <summary>What appears beside a battlefield, and for how many seconds.</summary>
public sealed record MapDecoData(int mapId, int[] mapDecoId, int[] duration, int[] weight);

public sealed class MapFxDatabase
{
    public List<MapEffectData> MapEffectDatas = [];
    public List<MapDecoData> MapDecoDatas = [];
}
