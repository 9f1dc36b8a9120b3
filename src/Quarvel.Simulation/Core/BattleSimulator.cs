using System.Numerics;

namespace Quarvel.Simulation;

/// One battle between two teams, from the first frame to a castle's fall. The driver calls `Update` five times a second.
public partial class BattleSimulator : IDisposable
{
    public const int simulatorVersion = 9;
    public const int castleId = 10001;

    private const int _castle0Uid = 2;
    private const int _castle1Uid = 3;
    private const float _delaySendSnap = BattleConfigs.FRAME_DELTATIME;

    private readonly List<BaseGameEntity> _entityDataList = [];
    private readonly BaseGameEntity?[] _idToEntity = new BaseGameEntity?[256];
    private readonly PlayerResources[] _playerResourceses = [new(), new()];
    private readonly List<ManaSpringEntity> _manaSpringEntities = [];
    private readonly GenerateTroopUidModule _generateTroopUidModule;
    private readonly DataTransfer dataTransfer;
    private readonly FSM<GameState, GameStateTrigger> _fsm = new("fsm game state");
    private readonly List<ISubSystem> _subSystems = [];
    private readonly CallbackModule _callbackModule = new();
    private readonly ProjectilesManager projectilesManager = new();
    private bool isReady;

    // Lists for range queries. All are free again at the start of a tick, so nobody has to give one back.
    private readonly List<List<BaseGameEntity>> rentedLists = [];
    private int rentedListCount;

    public BaseServerConfigManager ConfigManager { get; }
    public ILog Log { get; }
    public EventBus eventBus { get; } = new();
    public GameplayMode gameMode { get; }
    public GameMovement gameMovement { get; }
    public PickTargetModule PickTargetModule { get; }
    public DeckData[] deckData { get; }
    public TroopRetreatMonitor[] troopRetreatMonitors { get; } = [new(), new()];
    public ManaOutputProfile curManaOutputProfile { get; private set; }

    /// Frames simulated so far.
    public int FrameCount { get; private set; }

    public GameState State => _fsm.CurrentState;

    /// The live list: keep no copy across frames, and add units by `AddEntity` only.
    public List<BaseGameEntity> EntityDataList => _entityDataList;

    /// With a seed the same inputs give the same battle. Without one the hands are shuffled anew each time.
    public BattleSimulator(
        BaseServerConfigManager configManager,
        ILog logService,
        DataTransfer dataTransfer,
        GameplayMode gameplayMode,
        bool recordUser1Input,
        int recordedTeamId,
        DeckData? team0Deck,
        DeckData? team1deck,
        int mapId_countFrom1,
        int? seed = null)
    {
        ConfigManager = configManager;
        Log = logService;
        gameMode = gameplayMode;
        this.dataTransfer = dataTransfer;
        PickTargetModule = new PickTargetModule(this);
        this.recordUser1Input = recordUser1Input;
        this.recordedTeamId = recordedTeamId;
        _generateTroopUidModule = new GenerateTroopUidModule(logService, DataPacker.troopCountThreshold);
        curManaOutputProfile = configManager.manaOutputProfiles[0];
        deckData = [PrepareDeck(team0Deck, seed), PrepareDeck(team1deck, seed + 1)];
        foreach (var resources in _playerResourceses)
        {
            resources.Capacity = curManaOutputProfile.maxMana;
            resources.Mana = configManager.GetDefaultManaValue();
        }
        eventBus.Subscribe<HeroBackToCastleEvent>(e => deckData[e.teamId].StartRunCardCooldown(SimulatorTools.cardIndexForHero));
        eventBus.Subscribe<HeroDeployToBattleField>(e => deckData[e.teamId].StopRunCardCooldown(SimulatorTools.cardIndexForHero));

        _fsm.Add(GameState.Ready);
        _fsm.Add(GameState.Playing).OnEnter(() => isReady = true).Calls(_ => SimulateFrame());
        _fsm.Add(GameState.GameOver).OnEnter(EndGame);
        _fsm.CurrentState = GameState.Ready;

        _subSystems.Add(_callbackModule);
        if (gameplayMode == GameplayMode.LongCastle)
            _subSystems.Add(new SpawnManaDropSystem(this, CreateRandom(seed + 2)));
        _subSystems.Add(projectilesManager);
        _subSystems.Add(new BurnDownSystem(this));

        var groundMap = configManager.GetMapData(mapId_countFrom1);
        gameMovement = new GameMovement(groundMap, configManager.GetMapData(0), gameplayMode);
        SpawnManaSpring(groundMap);
        var castleY = gameplayMode == GameplayMode.Classic ? BattleConfigs.CASTLE_POS_Y_CLASSIC : BattleConfigs.CASTLE_POS_Y;
        SpawnCastle(0, new Vector2(0, castleY));
        SpawnCastle(1, new Vector2(0, -castleY));
        _fsm.CurrentState = GameState.Playing;
    }

    public int GetFrameCount() => FrameCount;

    public float GetBattleTimeElapsedInSecond() => _delaySendSnap * FrameCount;

    public List<BaseGameEntity> GetEntityDataList() => _entityDataList;

    public BaseGameEntity? GetEntity(int uId) => (uint)uId < (uint)_idToEntity.Length ? _idToEntity[uId] : null;

    public CastleEntity GetCastle(int teamId) => (CastleEntity)_idToEntity[teamId == 0 ? _castle0Uid : _castle1Uid]!;

    public Vector2 GetCastlePosition(int teamId) => GetCastle(teamId).Position;

    public PlayerResources[] GetPlayerResourceses() => _playerResourceses;

    /// The springs that a building's claim reaches.
    public List<ManaSpringEntity> GetManaSpringInRange(BaseGameEntity centerEntity)
    {
        var range = centerEntity.GetBuildRange();
        return range <= 0
            ? []
            : _manaSpringEntities.FindAll(spring =>
                Vector2.DistanceSquared(spring.PositionInCirSystem, centerEntity.PositionInCirSystem) < range * range);
    }

    /// An empty list that its user may fill and read until the end of the tick.
    public List<BaseGameEntity> RentList()
    {
        if (rentedListCount == rentedLists.Count)
            rentedLists.Add([]);
        var list = rentedLists[rentedListCount++];
        list.Clear();
        return list;
    }

    /// Runs a step after a delay in seconds. It learns how far into its frame it was due.
    public void AddCallback(BaseGameEntity entity, float delay, Action<float> callback) =>
        _callbackModule.AddCallback(entity.EntityId, _delaySendSnap * FrameCount + delay, callback);

    /// The same with an argument of the caller's, often a unit id; with a kept delegate it allocates nothing.
    public void AddCallback(BaseGameEntity entity, float delay, Action<float, int> callback, int argument) =>
        _callbackModule.AddCallback(entity.EntityId, _delaySendSnap * FrameCount + delay, callback, argument);

    public void SendChat(int idChat, int teamId) => dataTransfer.SendChat(idChat, teamId);

    public void DeactiveCallback(int uid) => _callbackModule.DeactiveCallback(uid);

    public void SpawnProjectile(
        TroopEntity sourceEntity, Vector2 startPosition, bool canThroughTargets, Vector2 dir,
        float travelTime, float projectileSpeed, float projectileSize) =>
        projectilesManager.SpawnProjectile(
            this, sourceEntity, startPosition, projectileSpeed, travelTime, dir, projectileSize, canThroughTargets);

    public void Dispose()
    {
    }

    private DeckData PrepareDeck(DeckData? deck, int? seed)
    {
        deck ??= new DeckData(ConfigManager.constantSearchValueHelper);
        // Without a hero there would be no castle to defend.
        deck.heroData ??= new CardData(ConfigManager.constantSearchValueHelper.Defaultheroid, 1);
        deck.Init(ConfigManager, CreateRandom(seed));
        return deck;
    }

    private static IRandomService CreateRandom(int? seed) =>
        seed is { } number ? new CustomRandomService(number) : ServiceLocator.Instance.CreateNewInstanceOfService<IRandomService>();
}
