/*
 * Checks that what bots play with holds together: groups, counter values, places, decks and levels
 * in the sheets, and the deck and behaviour tree in each bot's own profile. The first test goes
 * through the sheets and then through the arenas, the second runs once for each `AIBotId`. Both
 * send their decks through `CheckDeck`, while `CheckNode` walks down the tree. Faults are handed
 * to the inherited `Check`, and `NoFaults` closes each test.
 */
namespace Quarvel.Simulation.Tests;

public class BotDataTests : DataRules
{
    private readonly SheetConfigManager config = new();

    public static TheoryData<AIBotId> Bots => [.. Enum.GetValues<AIBotId>()];

    [Fact]
    public void Bot_sheets_refer_to_each_other_and_cover_every_arena()
    {
        var groups = sheets.Get<AITargetGroupConfig>().dataArray.Select(group => group.Groupid).ToHashSet();
        var counters = sheets.Get<AICounterConfig>().dataArray;
        var decks = sheets.Get<AIDeckConfig>().dataArray;
        var bots = sheets.Get<AIBotConfig>().dataArray;

        Unique(sheets.Get<AITargetGroupConfig>(), "groupid", group => group.Groupid);
        Each(sheets.Get<AITargetGroupConfig>(), (group, _, rule) =>
        {
            // Places and bonuses keep card ids and group ids in the same column, so the two ranges
            // must not overlap.
            rule(group.Groupid >= AIPositionScoreSearchHelper.FirstGroupId, "groupid", "is a card's number");
            rule(group.Cardids.All(id => Card(id) != null), "cardids", "no such card");
        });
        foreach (var card in Cards.Where(card => card.Isenableingame))
            Check(config.aiPositionScoreSearchHelper.HasCard(card.Id), $"AITargetGroupConfig.json: bots don't know what kind of card {card.Id} is");
        Each(sheets.Get<AICounterConfig>(), (row, _, rule) =>
        {
            rule(groups.Contains(row.Groupid), "groupid", "no such group");
            // The values form a square: a row has one value for each row of this sheet. Adding a
            // group therefore means adding a value to all the others too.
            rule(row.Countervalues.Length == counters.Length, "countervalues", "needs one value a row");
        });
        Each(sheets.Get<AIPositionScore>(), (row, _, rule) =>
        {
            rule(groups.Contains(row.Id) || Card(row.Id) != null, "id", "no such card or group");
            // A negative number stands for no bonus and needs no partner.
            rule(row.Combobonuswhendeploywith < 0 || groups.Contains(row.Combobonuswhendeploywith) || Card(row.Combobonuswhendeploywith) != null,
                "combobonuswhendeploywith", "no such card or group");
            rule(row.Posweight > 0 && row.Priority > 0, "posweight", "is never chosen");
        });
        // The arena given is the first in which the deck appears, so its cards have to be known by
        // then.
        Each(sheets.Get<AIDeckConfig>(), (row, _, rule) => CheckDeck(row.Cardidlist, row.Minarena, (holds, what) => rule(holds, "cardidlist", what)));
        Each(sheets.Get<AIDefaultByArenaConfig>(), (row, i, rule) =>
        {
            // Row 0 is arena 1, so the order of the rows matters as well as the numbers.
            rule(row.Arena == i + 1, "arena", $"must be {i + 1}");
            // Levels and weights are parallel arrays: the weight at an index belongs to the level
            // at the same index, so both need the same length.
            foreach (var (levels, weights, column) in new[]
            {
                (row.Commonlevel, row.Commonlvweight, "commonlevel"), (row.Rarelevel, row.Rarelvweight, "rarelevel"), (row.Epiclevel, row.Epiclvweight, "epiclevel"),
                (row.Legendlevel, row.Legendlvweight, "legendlevel"), (row.Castlelevel, row.Castlelvweight, "castlelevel"),
            })
                rule(levels.Length > 0 && levels.Length == weights.Length && levels.All(level => level is >= 1 and <= 13), column, "needs a weight for each level from 1 to 13");
        });
        Each(sheets.Get<AIBotConfig>(), (row, _, rule) =>
        {
            rule(row.AIDECKSETUPTYPE != AIDeckSetupType.HaveMinLevel, "aidecksetuptype", "wins or loses");
            rule(row.Availableatarena.All(arena => arena is >= 0 and < 30) && row.Weight > 0, "availableatarena", "no such arena");
        });
        for (var arena = 1; arena <= ArenaCount; arena++)
        {
            Check(sheets.Get<AIDefaultByArenaConfig>().dataArray.Length >= arena, $"AIDefaultByArenaConfig.json: no row for arena {arena}");
            // The first deck is left out, and a deck serves its own arena and the five after it.
            // Arena 8 needs one with a Minarena from 3 to 8.
            Check(decks.Skip(1).Any(deck => deck.Minarena <= arena && deck.Minarena >= arena - 5), $"AIDeckConfig.json: no deck for arena {arena}");
            // Each arena needs at least one bot of both intentions, since a single bot has only
            // one.
            foreach (var intention in new[] { AIDeckSetupType.ToWinUser, AIDeckSetupType.ToLoseUser })
                Check(bots.Any(bot => bot.AIDECKSETUPTYPE == intention && bot.Availableatarena.Contains(arena)), $"AIBotConfig.json: nobody plays {intention} in arena {arena}");
        }
        NoFaults();
    }

    [Theory]
    [MemberData(nameof(Bots))]
    public void Bots_have_a_deck_and_something_to_do(AIBotId bot)
    {
        var profile = AISavedData.Load(bot);

        // Profiles are not tied to an arena, so their cards only have to be known by the last one.
        CheckDeck([.. profile.deck.Select(card => card.cardId)], ArenaCount, (holds, what) => Check(holds, $"{bot}.json, deck: {what}"));
        foreach (var card in profile.deck)
            Check(card.preferOffensivePosList.Count > 0 && card.preferDefensivePosList.Count > 0, $"{bot}.json, card {card.cardId}: has no place to go");
        foreach (var boost in profile.boostDatas)
            Check(config.GetAITargetGroupConfig(boost.boostedGroupId) != null, $"{bot}.json, boostDatas: there is no group {boost.boostedGroupId}");
        CheckNode(bot, profile.aiTreeStructure);
        NoFaults();
    }

    /// <summary>
    /// Serves the sheet and the profiles alike. The caller's `rule` decides which file and column a
    /// fault is told with.
    /// </summary>
    private void CheckDeck(int[] cardIds, int arena, Action<bool, string> rule)
    {
        rule(cardIds.Count(id => id >= 1000) == 6 && cardIds.Distinct().Count() == 8, "six different cards, a hero and a skill");
        // Exactly one id below 500 must have its partner 500 higher in the deck, such as 3 with
        // 503. A hero with somebody else's skill gives 0 and fails.
        rule(cardIds.Count(id => id < 500 && cardIds.Contains(id + 500)) == 1, "a hero with his own skill");
        foreach (var id in cardIds)
        {
            rule(Card(id) != null, $"there is no card {id}");
            // For an unknown card the comparison with null is false, so it is told here a second
            // time instead of throwing.
            rule(Card(id)?.Unlockatarena <= arena, $"{id} is not known in arena {arena}");
            rule(config.aiPositionScoreSearchHelper.HasCard(id), $"AIPositionScore.json has no place for {id}");
        }
    }

    private void CheckNode(AIBotId bot, AINodeStructure node)
    {
        // Nodes that take any number of children still need one: with none, Math.Max asks for 1
        // and the check fails, with three it asks for 3. The other listed types have a fixed
        // number, and types not listed must be leaves.
        var children = node.aiNodeType switch
        {
            AINodeType.RepeatNode => 1,
            AINodeType.HasEnemyNearCastleCondition => 2,
            AINodeType.SequenceNode or AINodeType.SelectorNode or AINodeType.RandomNode or AINodeType.OneOfParallelNode => Math.Max(node.childNodes.Count, 1),
            _ => 0,
        };
        // An undefined type falls into the last case and would pass without children, so it is
        // checked separately.
        Check(Enum.IsDefined(node.aiNodeType) && node.childNodes.Count == children, $"{bot}.json, aiTreeStructure: {node.aiNodeType} needs {children} children");
        Check(node.aiNodeType != AINodeType.RepeatNode || node.intValue1 > 10000, $"{bot}.json, aiTreeStructure: goes to sleep in the middle of a battle");
        // Ends at the leaves. Each node is checked before its children, so faults come from the
        // top of the tree downwards.
        foreach (var child in node.childNodes)
            CheckNode(bot, child);
    }
}
