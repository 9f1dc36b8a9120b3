using System.Reflection;
using Quarvel.Client.Battle;
using Quarvel.Client.Lobby;
using Quarvel.Client.Net;
using Quarvel.Client.Platform;
using Quarvel.Client.Shop;
using Quarvel.Client.Social;
using Quarvel.Client.Tutorial;

namespace Quarvel.Client.App;

/// <summary>What is known since the game started and forgotten when it ends. Everybody reads and writes it.</summary>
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
    public static ServerPlayerBriefData myData = new();
    public static ServerPlayerBriefData opponentData = new();
    public static PlayerProfileData? userProfileData;
    public static int gameRateStars;

    /// <summary>The balances before their last change, for counters that roll.</summary>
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

    /// <summary>A pack that was opened while a battle ran, shown when the player is back in the lobby.</summary>
    public static PackDataResponseFromServer? packDataResponseFromServer;
    public static CardPackType cachedPackCardPackType;

    // One record a feature
    public static HomeChestSlotData homeChestSlotData = new();
    public static LuckySpinLocalData luckySpinLocalData = new();
    public static RoadmapLocalData roadmapLocalData = new();
    public static SnapShotData? prevSnapshot;
    public static SnapShotData? curSnapshot;
    public static MailboxLocalData mailboxLocalData = new();
    public static ChallengeBattleLocalData challengeBattleLocalData = new();
    public static SeasonLocalData seasonLocalData = new();
    public static VideoRewardLocalData videoRewardLocalData = new();
    public static UserScoreLocalData userScoreLocalData = new();
    public static DailyRewardLocalData dailyRewardLocalData = new();
    public static UserPlayTimeLocalData userPlayTimeLocalData = new();
    public static GameplayModeLocalData gameplayModeLocalData = new();
    public static TutorialLocalData tutorialLocalData = new();
    public static GameplayCacheData gameplayCacheData = new();
    public static UserLoginLocalData userLoginLocalData = new();
    public static PickHeroLocalData pickHeroLocalData = new();
    public static HeroCooldownLocalData heroCooldownLocalData = new();
    public static CasualModeLocalData casualModeLocalData = new();
    public static UserNewsLocalData userNewsLocalData = new();
    public static EndBattleInfo endBattleInfo = new();
    public static KeyInfoPopupLocalData keyInfoPopupLocalData = new();
    public static PolicyLocalData policyLocalData = new();
    public static ShopAnalyticsLocalData shopAnalyticsLocalData = new();

    // Stays the last field: it remembers what all the others begin with.
    private static readonly (FieldInfo Field, object? Value)[] Beginnings =
        [.. typeof(CacheTool).GetFields().Select(field => (field, field.GetValue(null)))];

    /// <summary>The server's configuration always counts; the developers' switch is only remembered.</summary>
    public static bool IsUseOfflineData
    {
        get => false;
        set => useLocalConfig = value;
    }

    public static bool IsPlayerInforAvailable() => myData is not null && opponentData is not null;

    /// <summary>Begins a new run.</summary>
    internal static void Reset()
    {
        foreach (var (field, value) in Beginnings)
            field.SetValue(null, value is null or ValueType or string ? value : Activator.CreateInstance(value.GetType()));
    }
}
