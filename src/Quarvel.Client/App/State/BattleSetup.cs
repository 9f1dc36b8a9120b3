namespace Quarvel.Client.App;

/// What battle this is. Whoever starts one makes it as a whole, and once it runs, nothing that lobby or server say reaches into it.
public sealed record BattleSetup
{
    public const GameplayMode UsualMode = GameplayMode.BridgeOfDeath;

    public GameplayMode Mode { get; init; } = UsualMode;
    public GameplayScoreMode ScoreMode { get; init; }
    public GameMode GameMode { get; init; }
    public int Map { get; init; } = 1;
    public int Team { get; init; }
    public bool HasFog { get; init; }

    /// The player's own.
    public int Arena { get; init; } = Player.Me.Arena;

    /// It is played against the server inside the game.
    public bool IsOffline { get; init; }

    /// Whom an offline battle is against.
    public BotChoice Bot { get; init; } = new();

    public bool IsAgainstBot { get; init; }
    public ServerPlayerBriefData Opponent { get; init; } = new();
    public UserScoreLocalData Scores { get; init; } = new();

    /// How many the player had in this mode before.
    public int BattlesInMode { get; init; }

    /// The one that runs; else the one to come, which is the last one until somebody starts another.
    public static BattleSetup Now => Course.Running ?? Coming;

    public static bool IsRunning => Course.Running is not null;

    /// A lesson or a practice, from the moment it is on its way until the player leaves.
    public static bool IsOfflineHere => GameSceneLoader.Instance.currentScene == SceneName.Gameplay && Now.IsOffline;

    /// There is no pack yet to be opened: nobody misses the server.
    public static bool NeedsNoLine => IsOfflineHere && EndBattleInfo.Last.winRewardData is null;

    public static BattleSetup Coming
    {
        get => Course.Coming ??= new();
        set => Course.Coming = value;
    }

    private static Table Course => Engine.Run.Get<Table>();

    /// Its scene is there.
    public static void Begin() => Course.Running = Coming;

    /// Its scene has gone.
    public static void End() => Course.Running = null;

    private sealed class Table
    {
        public BattleSetup? Coming, Running;
    }
}

/// `FindsDeck`: It looks for a deck of its own, with that intention; else it is the one of the sheets.
/// `HasFullLevels`: Both sides' cards are at the top, as between friends.
public sealed record BotChoice(AIBotId Id = AIBotId.AggressiveBot, AIDeckSetupType Intention = AIDeckSetupType.HaveMinLevel, bool FindsDeck = false, bool IsDeckRandom = false, bool HasFullLevels = false);
