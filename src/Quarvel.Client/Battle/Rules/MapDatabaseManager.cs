using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// The maps as the server sent them.
public sealed class MapDatabase
{
    public int dataVersion { get; set; }
    public List<MapConfig> _configDatas { get; set; } = [];
}

public sealed class MapConfig
{
    public int mapId { get; set; }
    public int[,] rawData { get; set; } = new int[0, 0];
}

/// Battlefields: the server's once they are known to be current, the built-in ones before.
public sealed class MapDatabaseManager : IManager, IInitChecker
{
    private const string databaseName = "mapconfigdata.dat";
    private static readonly int[] randLongCastleMapIDS = [1, 2, 3, 5];

    private MapDatabase _mapDatabase = new();
    private int longCastleMap = randLongCastleMapIDS[0];

    public EConditions ConditionId => EConditions.MapData;
    public bool IsInitialized() => true;

    public void Init() => _mapDatabase = SaveFiles.Load<MapDatabase>(databaseName) ?? new();
    public void PosInit() { }
    public void OnDisable() { }

    public bool ValidateData() => _mapDatabase._configDatas.Count > 0;

    /// Maps that no battle could be played on are left out.
    public void SaveMapDataFromServer(int dataVersion, MapDataModel[] strMapData)
    {
        _mapDatabase = new() { dataVersion = dataVersion, _configDatas = [.. strMapData.Where(map => RawMap.IsValid(map.data)).Select(map => new MapConfig { mapId = map.mapId, rawData = map.data })] };
        SaveFiles.Save(databaseName, _mapDatabase);
    }

    /// Null for a map that is not there.
    public int[,]? GetMapData(int mapId_countFrom1, bool offline)
    {
        if (!offline) return _mapDatabase._configDatas.Find(map => map.mapId == mapId_countFrom1)?.rawData;
        LogMessage.Log("Load Local Map Data");
        return RawMap.Load(mapId_countFrom1);
    }

    /// The grid that a battle uses now; the built-in one where the server sent none.
    public int[,]? GetCurrentMapData(int mapId_countFrom1)
    {
        var isOffline = !ValidateData() || !ServerLine.Now.HasCurrentSheets;
        return GetMapData(mapId_countFrom1, isOffline) ?? GetMapData(mapId_countFrom1, true);
    }

    /// Before each battle, so that its picture can be ordered.
    public void ChooseLongCastleMap() => longCastleMap = randLongCastleMapIDS[Random.Shared.Next(randLongCastleMapIDS.Length)];

    /// The template of the battlefield's picture; most modes follow the player's arena.
    public string GetGameplayMapPrefab(int mapId_countFrom1, GameplayMode gameplayMode) => gameplayMode switch
    {
        GameplayMode.Classic or GameplayMode.FogOfWar => $"Prefabs/Maps/Classic/map_{mapId_countFrom1}",
        GameplayMode.LongCastle => $"Prefabs/Maps/LongCastle/map_{longCastleMap}",
        _ => $"Prefabs/Maps/BridgeOfDeath/map_{mapId_countFrom1}",
    };
}
