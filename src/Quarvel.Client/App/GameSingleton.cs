using Quarvel.Rules;

namespace Quarvel.Client.App;

/// Starts every manager in a fixed order and ends them. Each room adds its own managers as properties.
[Runs(-100)]
public sealed class GameSingleton : PersistentSingleton<GameSingleton>
{
    private readonly List<IManager> _listManager = [];
    private readonly Scheduler _commonTiming = new();
    private bool isInit;

    /// All managers as they start. The game's root fills it: nobody else knows all rooms.
    public static IReadOnlyList<Func<IManager>> Order { get; set; } = [];

    /// The sheets, with what is looked up in them and decided by them.
    public GameData Data => GameConfigManager.Data;

    public GameConfigManager GameConfigManager => Engine.Run.Get<GameConfigManager>();
    public VisualDatabaseManager VisualDatabaseManager => Engine.Run.Get<VisualDatabaseManager>();
    public SoundToolManager SoundToolManager => Engine.Run.Get<SoundToolManager>();
    public LocalCacheManager LocalCacheManager => Engine.Run.Get<LocalCacheManager>();
    public AddressableAssetManger AddressableAssetManger => Engine.Run.Get<AddressableAssetManger>();
    public ReadWriteDataSetting ReadWriteDataSetting { get; private set; } = null!;

    /// Every manager, in the order in which they start.
    public IReadOnlyList<IManager> Managers => _listManager;

    /// The phase whose mana the battle's views show.
    public int CurrentGamePhase { get; set; }

    /// Names the pack that is being asked for, so that an answer finds its request.
    public string? CurrentTimePackUID { get; set; }

    public int TeamId => BattleSetup.Now.Team;
    public int EnemyTeamID => 1 - TeamId;
    public bool IsMyTeam(int teamID) => teamID == TeamId;

    /// For tasks that outlive whoever starts them.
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
