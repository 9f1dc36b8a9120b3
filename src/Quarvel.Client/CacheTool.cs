/*
 * Forwards reads of game state to the objects that own it, so that callers find battle,
 * connection, player and settings values under one static class. It keeps no field of its own:
 * each access asks the owner again, and two reads in one method can differ if the owner changed in
 * between. Nothing can be assigned here; a value changes only through its owner, such as
 * BattleSetup.Now, Activity.Now, ServerLine.Now or Player.
 */
using Quarvel.Client.App;
using Quarvel.Client.Battle;
using Quarvel.Client.Cards;
using Quarvel.Client.Lobby;
using Quarvel.Client.Net;
using Quarvel.Client.Platform;
using Quarvel.Client.Shop;
using Quarvel.Client.Social;

namespace Quarvel.Client;

/// Other names for values that have owners: the game itself asks those.
public static class CacheTool
{
    // The coming or running battle
    public static int teamId => BattleSetup.Now.Team;
    public static int mapId => BattleSetup.Now.Map;
    public static AIBotId aiBotId => BattleSetup.Now.Bot.Id;
    public static GameplayMode GameplayMode => BattleSetup.Now.Mode;
    public static GameMode GameMode => BattleSetup.Now.GameMode;
    public static GameplayScoreMode GameplayScoreMode => BattleSetup.Now.ScoreMode;
    public static int battleCountByGameplayMode => BattleSetup.Now.BattlesInMode;
    public static bool isFOWTurnOn => BattleSetup.Now.HasFog;
    public static AIDeckSetupType botIntension => BattleSetup.Now.Bot.Intention;
    public static bool chooseRandomBotDeck => BattleSetup.Now.Bot.IsDeckRandom;
    /// <summary>
    /// Turned round on the way: true when the bot's FindsDeck is false.
    /// </summary>
    public static bool usingOldBot => !BattleSetup.Now.Bot.FindsDeck;
    public static bool testFriendlyBattleWithBot => BattleSetup.Now.Bot.HasFullLevels;
    public static bool isOpponentBot => BattleSetup.Now.IsAgainstBot;
    /// <summary>
    /// The same IsOffline helps CardManager choose between the player's own decks and those
    /// announced for the battle.
    /// </summary>
    public static bool runningOffline => BattleSetup.Now.IsOffline;
    public static ServerPlayerBriefData opponentData => BattleSetup.Now.Opponent;
    public static UserScoreLocalData userScoreLocalData => BattleSetup.Now.Scores;
    /// <summary>
    /// Can be null, as can curSnapshot, so check both before comparing two snapshots.
    /// </summary>
    public static SnapShotData? prevSnapshot => SnapShotDataReceiver.Instance.Previous;
    public static SnapShotData? curSnapshot => SnapShotDataReceiver.Instance.Latest;
    public static EndBattleInfo endBattleInfo => EndBattleInfo.Last;

    // What the player is doing
    public static bool isMatching => Activity.Now.IsMatching;
    /// <summary>
    /// Asks BattleSetup itself and not the setup in Now. The values above may therefore already
    /// describe a coming battle while this is still false.
    /// </summary>
    public static bool isInBattle => BattleSetup.IsRunning;
    public static bool isOpenCardPack => Activity.Now.IsOpeningPack;
    public static bool isShopping => Activity.Now.IsShopping;
    public static bool isWatchingVideoReward => Activity.Now.IsWatchingVideo;

    // The line
    public static string serverIp => ServerLine.Now.Address;
    /// <summary>
    /// Null when there is no battle address, unlike serverIp, which is declared as always present.
    /// </summary>
    public static string? udpServerIp => ServerLine.Now.BattleAddress;
    public static int pingTCP => ServerLine.Now.Ping;
    public static int pingUDP => ServerLine.Now.BattlePing;
    public static bool isLoggedIn => ServerLine.Now.IsLoggedIn;
    public static int serverVersionInt => ServerLine.Now.Version;
    public static bool dataUptodate => ServerLine.Now.HasCurrentSheets;

    // The player
    public static ServerPlayerBriefData myData => Player.Me;
    public static string cacheUserID => Player.Account.UserId;
    public static string cacheGamesServiceID => Player.Account.GamesServiceId;
    public static string cacheSocialID => Player.Account.SocialId;
    /// <summary>
    /// Comes from the login data, while the ids above come from Player.Account.
    /// </summary>
    public static string cacheRegistrationToken => UserLoginLocalData.Now.RegistrationToken;
    public static int changedNameAmount => Player.Account.ChangedNames;
    public static int tempGoldValue => Player.Me.lastGold;
    public static int tempGemValue => Player.Me.lastGem;
    public static int gameRateStars => GameSingleton.Instance.RateGameManager.StarRated;
    /// <summary>
    /// True only when both the player's and the opponent's data are there; one of them missing is
    /// enough for false.
    /// </summary>
    public static bool IsPlayerInforAvailable() => myData is not null && opponentData is not null;
    public static UserPlayTimeLocalData userPlayTimeLocalData => UserPlayTimeLocalData.Now;

    // What the rooms remember
    public static PlayerProfileData? userProfileData => PlayerProfileData.Mine;
    /// <summary>
    /// This and the lines down to videoRewardLocalData have one form: the type's own static Now is
    /// asked on each access, and nothing is loaded or saved here.
    /// </summary>
    public static CasualModeLocalData casualModeLocalData => CasualModeLocalData.Now;
    public static ChallengeBattleLocalData challengeBattleLocalData => ChallengeBattleLocalData.Now;
    public static DailyRewardLocalData dailyRewardLocalData => DailyRewardLocalData.Now;
    public static GameplayCacheData gameplayCacheData => GameplayCacheData.Now;
    public static GameplayModeLocalData gameplayModeLocalData => GameplayModeLocalData.Now;
    public static HeroCooldownLocalData heroCooldownLocalData => HeroCooldownLocalData.Now;
    public static HomeChestSlotData homeChestSlotData => HomeChestSlotData.Now;
    public static KeyInfoPopupLocalData keyInfoPopupLocalData => KeyInfoPopupLocalData.Now;
    public static LuckySpinLocalData luckySpinLocalData => LuckySpinLocalData.Now;
    public static MailboxLocalData mailboxLocalData => MailboxLocalData.Now;
    public static PickHeroLocalData pickHeroLocalData => PickHeroLocalData.Now;
    public static PolicyLocalData policyLocalData => PolicyLocalData.Now;
    public static RoadmapLocalData roadmapLocalData => RoadmapLocalData.Now;
    public static SeasonLocalData seasonLocalData => SeasonLocalData.Now;
    public static ShopAnalyticsLocalData shopAnalyticsLocalData => ShopAnalyticsLocalData.Now;
    public static TutorialLocalData tutorialLocalData => TutorialLocalData.Now;
    public static UserLoginLocalData userLoginLocalData => UserLoginLocalData.Now;
    public static UserNewsLocalData userNewsLocalData => UserNewsLocalData.Now;
    public static VideoRewardLocalData videoRewardLocalData => VideoRewardLocalData.Now;

    // Screens and settings
    public static int deckOnHandSlot => GameSingleton.Instance.CardManager.ShownCards;
    /// <summary>
    /// Without a drop-down menu in the game loop there is nothing to count, and the answer is 0.
    /// </summary>
    public static int dropDownNotiAmount => GameLoop.Find<DropDownMenu>()?.HiddenNews ?? 0;
    public static int oldLanguageSetting => ReadWriteDataSetting.OldLanguage;
    public static int currentLanguageSetting => ReadWriteDataSetting.Language;

    /// <summary>
    /// A switch in TestConfig, independent of runningOffline, which depends on the battle setup.
    /// </summary>
    public static bool IsUseOfflineData => TestConfig.Instance.UseOwnSheets;
}
