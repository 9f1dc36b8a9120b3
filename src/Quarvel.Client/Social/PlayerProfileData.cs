/*
 * Carries the data that a profile popup shows, for the player or for somebody else. The three Init
 * methods each fill their own group of fields, and until one has run its fields keep their
 * defaults. Mine holds the player's own profile, and PlayerProfilePopup replaces it when it is
 * given a newer one.
 */
namespace Quarvel.Client.Social;

/// What a player's profile shows.
public sealed class PlayerProfileData
{
    private static readonly PerRun<PlayerProfileData?> Own = new(() => null);

    /// The player's; null until the server has told.
    public static PlayerProfileData? Mine
    {
        get => Own.Value;
        set => Own.Value = value;
    }

    public string? userId;
    public string? fbId;
    public string? beautyId;
    public string? name;
    public int level;
    public int exp;
    public int arena;
    public int totalWinBattles;
    public int rank;
    public int cardFound;
    public int currentTrophy;
    public int highestTrophy;
    public int previousSeasonTrophy;
    public int avatarIndex;
    public string? countryCode;
    public Desk? battleDeckData;
    public List<InventoryCard> playerCardDetails = [];

    public void InitPlayerBasicData(string uid, string fbId, string bid, string name, int level, int exp, int arena, string countryCode, int avatarIndex)
    {
        (userId, this.fbId, beautyId, this.name, this.level) = (uid, fbId, bid, name, level);
        (this.exp, this.arena, this.countryCode, this.avatarIndex) = (exp, arena, countryCode, avatarIndex);
    }

    public void InitPlayerCardData(Desk desk)
    {
        battleDeckData = desk;
        // Empty text is not valid JSON, so it is caught before reading; a JSON null also ends as
        // an empty list.
        playerCardDetails = desk.CardsData == "" ? [] : RecordJson.Read<List<InventoryCard>>(desk.CardsData) ?? [];
    }

    public void InitPlayerStats(int currentTrophy, int highestTrophy, int winCount, int rank, int cardFound) =>
        (this.currentTrophy, this.highestTrophy, totalWinBattles, this.rank, this.cardFound) = (currentTrophy, highestTrophy, winCount, rank, cardFound);

    /// <summary>
    /// 0 means that the card is not among the player's details.
    /// </summary>
    public int GetCardLevel(int cardId) => playerCardDetails.Find(card => card.CardId == cardId)?.Level ?? 0;
}
