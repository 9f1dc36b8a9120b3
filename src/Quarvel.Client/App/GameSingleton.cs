using Quarvel.Client.Battle;
using Quarvel.Client.Cards;
using Quarvel.Client.Lobby;
using Quarvel.Client.Shop;
using Quarvel.Client.Social;
using Quarvel.Client.Tutorial;

namespace Quarvel.Client.App;

/// <summary>The root of the game: owns every manager for the whole run and starts them in a fixed order.</summary>
[Runs(-100)]
public sealed class GameSingleton : PersistentSingleton<GameSingleton>
{
    private readonly List<IManager> _listManager = [];
    private readonly Scheduler _commonTiming = new();
    private bool isInit;

    public QuestManager QuestManager { get; private set; } = null!;
    public CardManager CardManager { get; private set; } = null!;
    public ClientInOutManager ClientInOutManager { get; private set; } = null!;
    public TutorialManager TutorialManager { get; private set; } = null!;
    public ShopDataManager ShopDataManager { get; private set; } = null!;
    public MapDatabaseManager MapDatabaseManager { get; private set; } = null!;
    public GameConfigManager GameConfigManager { get; private set; } = null!;
    public VisualDatabaseManager VisualDatabaseManager { get; private set; } = null!;
    public LeaderBoardManger LeaderBoardManger { get; private set; } = null!;
    public CardPackDataManager CardPackDataManager { get; private set; } = null!;
    public SoundToolManager SoundToolManager { get; private set; } = null!;
    public FriendManager FriendManager { get; private set; } = null!;
    public LocalCacheManager LocalCacheManager { get; private set; } = null!;
    public AdManager AdManager { get; private set; } = null!;
    public AddressableAssetManger AddressableAssetManger { get; private set; } = null!;
    public UserOfferManager UserOfferManager { get; private set; } = null!;
    public RateGameManager RateGameManager { get; private set; } = null!;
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

        QuestManager = Create<QuestManager>();
        CardManager = Create<CardManager>();
        ClientInOutManager = Create<ClientInOutManager>();
        TutorialManager = Create<TutorialManager>();
        ShopDataManager = Create<ShopDataManager>();
        MapDatabaseManager = Create<MapDatabaseManager>();
        GameConfigManager = Create<GameConfigManager>();
        VisualDatabaseManager = Create<VisualDatabaseManager>();
        LeaderBoardManger = Create<LeaderBoardManger>();
        CardPackDataManager = Create<CardPackDataManager>();
        SoundToolManager = Create<SoundToolManager>();
        FriendManager = Create<FriendManager>();
        LocalCacheManager = Create<LocalCacheManager>();
        AdManager = Create<AdManager>();
        AddressableAssetManger = Create<AddressableAssetManger>();
        UserOfferManager = Create<UserOfferManager>();
        RateGameManager = Create<RateGameManager>();

        foreach (var manager in _listManager) manager.Init();
        foreach (var manager in _listManager) manager.PosInit();
        isInit = true;
    }

    protected override void OnDisabled()
    {
        foreach (var manager in _listManager) manager.OnDisable();
    }

    protected override void OnQuit() => LogMessage.Log("AQ: Application Quit!");

    private T Create<T>() where T : IManager, new()
    {
        var manager = new T();
        _listManager.Add(manager);
        return manager;
    }
}
