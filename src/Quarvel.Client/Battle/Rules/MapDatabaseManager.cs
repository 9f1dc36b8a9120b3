namespace Quarvel.Client;

/// <summary>The maps as the server sent them.</summary>
public sealed class MapDatabase
{
    public int dataVersion { get; set; }
    public List<MapConfig> _configDatas { get; set; } = [];
}

public sealed class MapConfig
{
    public int mapId { get; set; }

    /// <summary>Columns from left to right, each from the bottom up.</summary>
    public int[][] rawData { get; set; } = [];
}

/// <summary>Battlefields: the server's once they are known to be current, the built-in ones before.</summary>
public sealed class MapDatabaseManager : IManager, IInitChecker
{
    private const string databaseName = "mapconfigdata.dat";

    private MapDatabase _mapDatabase = new();

    public EConditions ConditionId => EConditions.MapData;
    public bool IsInitialized() => true;

    public void Init() => _mapDatabase = SaveFiles.Load<MapDatabase>(databaseName) ?? new();
    public void PosInit() { }
    public void OnDisable() { }

    public bool ValidateData() => _mapDatabase._configDatas.Count > 0;
}
