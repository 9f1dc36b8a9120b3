namespace Quarvel.Client.App;

/// <summary>Starts every manager in a fixed order and ends them. Each room adds its own managers as properties.</summary>
[Runs(-100)]
public sealed class GameSingleton : PersistentSingleton<GameSingleton>
{
    private readonly List<IManager> _listManager = [];
    private readonly Scheduler _commonTiming = new();
    private bool isInit;

    /// <summary>All managers as they start. The game's root fills it: nobody else knows all rooms.</summary>
    public static IReadOnlyList<Func<IManager>> Order { get; set; } = [];

    public GameConfigManager GameConfigManager => Engine.Run.Get<GameConfigManager>();
    public VisualDatabaseManager VisualDatabaseManager => Engine.Run.Get<VisualDatabaseManager>();
    public SoundToolManager SoundToolManager => Engine.Run.Get<SoundToolManager>();
    public LocalCacheManager LocalCacheManager => Engine.Run.Get<LocalCacheManager>();
    public AddressableAssetManger AddressableAssetManger => Engine.Run.Get<AddressableAssetManger>();
    public ReadWriteDataSetting ReadWriteDataSetting { get; private set; } = null!;

    /// <summary>Every manager, in the order in which they start.</summary>
    public IReadOnlyList<IManager> Managers => _listManager;

    /// <summary>The phase whose mana the battle's views show.</summary>
    public int CurrentGamePhase { get; set; }

    /// <summary>Names the pack that is being asked for, so that an answer finds its request.</summary>
    public string? CurrentTimePackUID { get; set; }

    public int TeamId => CacheTool.teamId;
    public int EnemyTeamID => 1 - TeamId;
    public bool IsMyTeam(int teamID) => teamID == TeamId;

    /// <summary>For tasks that outlive whoever starts them.</summary>
    public Scheduler GetCommonTiming() => _commonTiming;

    protected override void OnStart()
    {
        if (isInit)
        {
            LogMessage.Log("Game Singleton >> inited, return!");
            return;
        }
        ReadWriteDataSetting = Owner.GetOrAdd<ReadWriteDataSetting>();

        _listManager.AddRange(Order.Select(make => make()));
        foreach (var manager in _listManager) manager.Init();
        foreach (var manager in _listManager) manager.PosInit();
        isInit = true;
    }

    protected override void OnDisabled()
    {
        foreach (var manager in _listManager) manager.OnDisable();
    }

    protected override void OnQuit() => LogMessage.Log("AQ: Application Quit!");
}
