namespace Quarvel.Client.App;

/// What is known since the game started and forgotten when it ends. Everybody reads and writes it; each feature adds its own record beside itself.
public static class CacheTool
{
    // The coming or running battle
    public static int teamId;
    public static int mapId = 1;
    public static AIBotId aiBotId = AIBotId.AggressiveBot;
    public static GameplayMode GameplayMode = GameplayMode.BridgeOfDeath;
    public static GameMode GameMode;
    public static GameplayScoreMode GameplayScoreMode;
    public static int battleCountByGameplayMode;
    public static bool isFOWTurnOn;
    public static AIDeckSetupType botIntension;
    public static bool chooseRandomBotDeck;
    public static bool usingOldBot = true;
    public static bool isOpponentBot;

    /// The battle is played against the server inside the game.
    public static bool runningOffline;

    // What the player is doing
    public static bool isMatching;
    public static bool isInBattle;
    public static bool isOpenCardPack;
    public static bool isShopping;
    public static bool isWatchingVideoReward;

    // The servers
    public static string serverIp = "127.0.0.1";
    public static string? udpServerIp;
    public static int pingTCP;
    public static int pingUDP;

    // The players
    public static string cacheUserID = "";
    public static string cacheGamesServiceID = "";
    public static string cacheSocialID = "";
    public static string cacheRegistrationToken = "";
    public static int changedNameAmount;
    public static int gameRateStars;

    /// The balances before their last change, for counters that roll.
    public static int tempGoldValue;
    public static int tempGemValue;

    // Login and versions
    public static int simulatorVersion;
    public static bool dataUptodate;
    public static bool isLoggedIn;
    public static int serverVersionInt;

    // Developers' test battles
    public static float priorityRangeMin = 1;
    public static float priorityRangeMax = 1;
    public static bool testFriendlyBattleWithBot;
    public static bool useLocalConfig;

    // Lobby
    public static int deckOnHandSlot;
    public static int dropDownNotiAmount;
    public static int oldLanguageSetting;
    public static int currentLanguageSetting;

    // The last two pictures of the battle
    public static SnapShotData? prevSnapshot;
    public static SnapShotData? curSnapshot;

    private static readonly PerRunFields Own = new(typeof(CacheTool));

    public static UserScoreLocalData userScoreLocalData => Run.Get<UserScoreLocalData>();
    public static UserPlayTimeLocalData userPlayTimeLocalData => Run.Get<UserPlayTimeLocalData>();
    public static ref EndBattleInfo endBattleInfo => ref Run.Get<EndBattleInfo>();

    /// The server's configuration always counts; the developers' switch is only remembered.
    public static bool IsUseOfflineData
    {
        get => false;
        set => useLocalConfig = value;
    }
}
