/*
 * Picks a bot, a deck and levels to match a player. The constructor expands the sheets into lookup
 * tables: counter values by card pair, weighted level lists by arena, and bot rows by intention
 * and arena. The public methods only read these tables, and each draw asks newRandom for a
 * service. Decks are judged by summing the counter values of their cards in both directions.
 */
namespace Quarvel.Simulation;

/// Which bot, which deck and which levels suit a player.
public sealed class AIValueSearchHelper
{
    /// <summary>
    /// Arena numbers index arrays of this size directly, so 0 to 29 work and others throw.
    /// </summary>
    private const int ArenaCount = 30;
    /// <summary>
    /// The comparison is strict: a deck scoring exactly 30 or -30 suits neither side.
    /// </summary>
    private const int minDifToUserScore = 30;
    private const int LastGroupedCardId = 9999;

    private readonly Dictionary<int, int> attackerDefenderPairToCounterValue = [];
    private readonly AIDeckConfigData[] aIDeckConfigDatas;
    private readonly IReadOnlyDictionary<int, AITargetGroupConfigData> groupIdToGroupConfigData;
    /// <summary>
    /// Place 0 holds arena 1, so readers subtract one from the arena number.
    /// </summary>
    private readonly List<Dictionary<Rarity, List<int>>> arenaToRarityToLevel = [];
    private readonly List<List<int>> arenaToCastleLevel = [];
    private readonly Dictionary<AIDeckSetupType, List<AIBotConfigData>[]> botIntensionToArenaToBotId = [];
    private readonly HashSet<int> cardIdGroupIdFlag = [];
    private readonly Func<Rarity, int> startLevel;
    private readonly Func<IRandomService> newRandom;

    public AIValueSearchHelper(
        AICounterConfigData[] counters, AIDeckConfigData[] decks, AIDefaultByArenaConfigData[] defaults, AIBotConfigData[] bots,
        IReadOnlyDictionary<int, AITargetGroupConfigData> groups, Func<Rarity, int> startLevel, Func<IRandomService>? newRandom = null)
    {
        aIDeckConfigDatas = decks;
        // Must be set before InitCounterChart, which looks groups up here.
        groupIdToGroupConfigData = groups;
        this.startLevel = startLevel;
        this.newRandom = newRandom ?? (() => new CustomRandomService());
        InitCounterChart(counters);
        InitAIDefaultValue(defaults);
        InitBotConfig(bots);
        foreach (var group in groups.Values)
            foreach (var cardId in group.Cardids.Where(cardId => cardId <= LastGroupedCardId))
                cardIdGroupIdFlag.Add(GroupFlag(group.Groupid, cardId));
    }

    /// <summary>
    /// Losses are taken as 5 minus wins, so 2 wins satisfy a loss condition of up to 3.
    /// </summary>
    public AIBotId GetRandomBotId(AIDeckSetupType botIntension, int userCurArenaCountFrom1, int userWinCount, int userMedal)
    {
        var bots = botIntensionToArenaToBotId[botIntension][userCurArenaCountFrom1].FindAll(bot =>
            userMedal >= bot.Opponentminmedal && userWinCount >= bot.Wincountcond && 5 - userWinCount >= bot.Losecountcond);
        // With weights 10, 30 and 60, a draw of 35 passes the first row, leaving 25, which is
        // below 30, so the second is chosen.
        var rest = newRandom().GetInt(0, bots.Sum(bot => bot.Weight));
        foreach (var bot in bots)
        {
            if (rest < bot.Weight)
                return bot.AIBOTID;
            rest -= bot.Weight;
        }
        return AIBotId.AggressiveBot;
    }

    /// <summary>
    /// Ignores weights and conditions: every row of the arena is drawn from alike.
    /// </summary>
    public AIBotId GetRandomBotId(AIDeckSetupType botIntension, int userCurArenaCountFrom1)
    {
        var bots = botIntensionToArenaToBotId[botIntension][userCurArenaCountFrom1];
        return bots.Count == 0 ? AIBotId.AggressiveBot : bots[newRandom().GetInt(0, bots.Count)].AIBOTID;
    }

    /// A deck that beats the player's, or loses to it, as the intention says.
    public int[] GetRandomAIDeck(AIDeckSetupType botIntension, DeckData userDeckData, int curArena)
    {
        var userDeck = GetUserCardIdList(userDeckData);
        // The first deck stays out of the draw, since it is what remains when no other fits.
        var decks = aIDeckConfigDatas.Skip(1).ToList();
        // For arena 8 this accepts decks with Minarena 5 to 8 and a fitting score; if none is
        // found, 3 to 8 with any score.
        var candidates = decks.FindAll(deck => IsNearArena(deck, curArena, 3) && Suits(CalculateDeckCounterValue(deck.Cardidlist, userDeck)));
        if (candidates.Count == 0)
            candidates = decks.FindAll(deck => IsNearArena(deck, curArena, 5));
        return candidates.Count == 0 ? aIDeckConfigDatas[0].Cardidlist : candidates[newRandom().GetInt(0, candidates.Count)].Cardidlist;

        // Any intention other than ToWinUser, HaveMinLevel included, looks for a deck that scores
        // below -30.
        bool Suits(int value) => botIntension == AIDeckSetupType.ToWinUser ? value > minDifToUserScore : value < -minDifToUserScore;
    }

    /// <summary>
    /// Takes the highest score over all decks, whatever their arena and with the first row
    /// included.
    /// </summary>
    public int[] GetStrongestAIDeck(DeckData userDeckData, int curArena)
    {
        var userDeck = GetUserCardIdList(userDeckData);
        return aIDeckConfigDatas.MaxBy(deck => CalculateDeckCounterValue(deck.Cardidlist, userDeck))!.Cardidlist;
    }

    /// <summary>
    /// An arena outside the sheet, or an empty level list, gives the start level of the rarity.
    /// </summary>
    public int GetDefaultLevel(Rarity rarity, int curArenaCountFrom1)
    {
        var levels = arenaToRarityToLevel.ElementAtOrDefault(curArenaCountFrom1 - 1)?.GetValueOrDefault(rarity);
        return Draw(levels, startLevel(rarity));
    }

    public int GetCastleLevel(int curArenaCountFrom1) => Draw(arenaToCastleLevel.ElementAtOrDefault(curArenaCountFrom1 - 1), 1);

    /// <summary>
    /// A pair that no row mentions counts as 0.
    /// </summary>
    public int GetCounterValue(int attackerCardId, int defenderCardId) =>
        attackerDefenderPairToCounterValue.GetValueOrDefault(PairKey(attackerCardId, defenderCardId));

    /// Positive when the bot's deck counters the player's. Bot cards beyond the length of the player's list do not count.
    public int CalculateDeckCounterValue(int[] aiDeck, int[] userDeck)
    {
        var value = 0;
        // A bot card worth 20 against a player's card that is worth 5 in return adds 15.
        foreach (var userCard in userDeck)
            for (var i = 0; i < aiDeck.Length && i < userDeck.Length; i++)
                value += GetCounterValue(aiDeck[i], userCard) - GetCounterValue(userCard, aiDeck[i]);
        return value;
    }

    public int CalculateDeckVsCardValue(int[] userDeck, int cardId) => userDeck.Sum(userCard => GetCounterValue(userCard, cardId));

    /// <summary>
    /// The hero adds two entries, its id and that id plus 500. The list is thus two longer than
    /// cardDatas, which also raises the number of bot cards that CalculateDeckCounterValue counts.
    /// heroData must be set.
    /// </summary>
    public static int[] GetUserCardIdList(DeckData userDeckData)
    {
        var heroId = userDeckData.heroData!.cardId;
        return [.. userDeckData.cardDatas.Select(card => card.cardId), heroId, heroId + 500];
    }

    public bool IsCardIdBelongToGroupId(int cardId, int groupId) =>
        cardId <= LastGroupedCardId && cardIdGroupIdFlag.Contains(GroupFlag(groupId, cardId));

    /// Each level as often as its weight says.
    public static List<int> GetLevelDistribution(int[] level, int[] weight) =>
        [.. level.SelectMany((value, place) => Enumerable.Repeat(value, weight[place]))];

    /// <summary>
    /// Column n defends with the group of row n, so columns must follow the order of the rows and
    /// cannot outnumber them. A column whose id is not a known group throws.
    /// </summary>
    private void InitCounterChart(AICounterConfigData[] rows)
    {
        foreach (var row in rows)
        {
            int[] attackers = row.Groupid < AIPositionScoreSearchHelper.FirstGroupId ? [row.Groupid] : groupIdToGroupConfigData[row.Groupid].Cardids;
            foreach (var attacker in attackers)
                for (var column = 0; column < row.Countervalues.Length; column++)
                    foreach (var defender in groupIdToGroupConfigData[rows[column].Groupid].Cardids)
                    {
                        var key = PairKey(attacker, defender);
                        // Adds rather than replaces, so a pair covered by two group entries of 10
                        // and 15 ends at 25.
                        attackerDefenderPairToCounterValue[key] =
                            attackerDefenderPairToCounterValue.GetValueOrDefault(key) + row.Countervalues[column];
                    }
        }
    }

    private void InitAIDefaultValue(AIDefaultByArenaConfigData[] rows)
    {
        foreach (var row in rows)
        {
            var epic = GetLevelDistribution(row.Epiclevel, row.Epiclvweight);
            // Heroes share the list of epic cards.
            arenaToRarityToLevel.Add(new()
            {
                [Rarity.Common] = GetLevelDistribution(row.Commonlevel, row.Commonlvweight),
                [Rarity.Rare] = GetLevelDistribution(row.Rarelevel, row.Rarelvweight),
                [Rarity.Epic] = epic,
                [Rarity.Legendary] = GetLevelDistribution(row.Legendlevel, row.Legendlvweight),
                [Rarity.Hero] = epic,
            });
            arenaToCastleLevel.Add(GetLevelDistribution(row.Castlelevel, row.Castlelvweight));
        }
    }

    private void InitBotConfig(AIBotConfigData[] rows)
    {
        foreach (var intention in new[] { AIDeckSetupType.ToLoseUser, AIDeckSetupType.ToWinUser })
            botIntensionToArenaToBotId[intention] = [.. Enumerable.Range(0, ArenaCount).Select(_ => new List<AIBotConfigData>())];
        // HaveMinLevel has no entry yet at this point, so a row of that type with any arena would
        // throw.
        foreach (var row in rows)
            foreach (var arena in row.Availableatarena)
                botIntensionToArenaToBotId[row.AIDECKSETUPTYPE][arena].Add(row);
        // Refers to the same lists as ToLoseUser, not to a copy.
        botIntensionToArenaToBotId[AIDeckSetupType.HaveMinLevel] = botIntensionToArenaToBotId[AIDeckSetupType.ToLoseUser];
    }

    private int Draw(List<int>? levels, int fallback) =>
        levels is { Count: > 0 } ? levels[newRandom().GetInt(0, levels.Count)] : fallback;

    /// <summary>
    /// Both ends count: arena 8 with reach 3 takes 5 and 8.
    /// </summary>
    private static bool IsNearArena(AIDeckConfigData deck, int arena, int reach) => deck.Minarena <= arena && deck.Minarena >= arena - reach;
    /// <summary>
    /// Card 12 against 34 gives 120034. Defender ids need at most four digits to keep pairs apart.
    /// </summary>
    private static int PairKey(int attackerCardId, int defenderCardId) => attackerCardId * 10000 + defenderCardId;
    /// <summary>
    /// Keeps the last four digits of the group id, so groups must differ in those. A five-digit
    /// card id would spill over: group 1 with card 12345 gives 22345, the same as group 2 with card
    /// 2345. Hence the LastGroupedCardId checks.
    /// </summary>
    private static int GroupFlag(int groupId, int cardId) => groupId % 10000 * 10000 + cardId;
}
