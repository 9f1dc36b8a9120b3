/*
 * Holds one player's name, balances, record, hero, deck and levels as plain fields that others
 * fill in. The constructors set only part of them, and the rest keep their defaults, so readers
 * must expect null in the nullable ones. Play time and battles in the mode are not kept here but
 * read from the state of the run.
 */
namespace Quarvel.Client.App;

/// What the server says about a player.
public sealed class ServerPlayerBriefData
{
    public string? username;
    public string? userId;
    public string? beautyId;
    public int trophy;
    public int gem;
    public int gold;

    /// Before they last changed.
    public int lastGem, lastGold;

    public int gemSpent;
    public int goldSpent;
    public int winCount;
    public int loseCount;
    public int heroID;
    public int heroLevel;
    public ArenaData? arenaData;
    public PlayerAvatarData? playerAvatarData;
    public CardData[]? cardInDesks;
    public string? countryCode;
    public int matchCount;
    public int retreatCount;
    private UserLevelStruct currentLevel, beforeCalculateLevel, afterCalculateLevel;

    public ServerPlayerBriefData() { }

    public ServerPlayerBriefData(string username, int trophy)
    {
        (this.username, this.trophy) = (username, trophy);
        arenaData = new();
    }

    /// <summary>
    /// Experience starts at 0 within the given level. arenaData stays null, so Arena answers 1
    /// until somebody sets it.
    /// </summary>
    public ServerPlayerBriefData(string username, int level, int trophy, int heroID, int heroLevel, CardData[] cardInDesks)
    {
        (this.username, this.trophy, this.heroID, this.heroLevel, this.cardInDesks) = (username, trophy, heroID, heroLevel, cardInDesks);
        currentLevel = new(level, 0);
    }

    /// From 1 on, also before the server has told.
    public int Arena => Math.Max(arenaData?.currentArena ?? 1, 1);

    public int GetMatchCount() => matchCount;
    /// <summary>
    /// This and GetMatchCountByGameplayMode ask the run, so they answer the same whichever player's
    /// record they are called on.
    /// </summary>
    public int GetTimePlay() => UserPlayTimeLocalData.Now.GetPlayTime();
    public int GetMatchCountByGameplayMode() => BattleSetup.Now.BattlesInMode;

    public UserLevelStruct GetCurrentLevel() => currentLevel;
    public void SetCurrentLevel(UserLevelStruct level) => currentLevel = level;
    public UserLevelStruct GetBeforeCalculateLevel() => beforeCalculateLevel;
    public void SetBeforeCalculateLevel(UserLevelStruct level) => beforeCalculateLevel = level;
    public UserLevelStruct GetAfterCalculateLevel() => afterCalculateLevel;
    public void SetAfterCalculateLevel(UserLevelStruct level) => afterCalculateLevel = level;
}

public readonly record struct UserLevelStruct(int level, int exp);
