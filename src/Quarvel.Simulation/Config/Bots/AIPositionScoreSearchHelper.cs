/*
 * Turns position rows into lists, for each card, of places for attack and for defence. The
 * constructor first folds neighbouring rows into positions stored under their card or group id,
 * then joins those lists onto the cards, so the two steps must keep that order. GetAIDeckData
 * hands out deep copies, which leaves the shared tables untouched when a bot changes its cards.
 */
using System.Numerics;

namespace Quarvel.Simulation;

/// Where bots like to put each card, from the rows of the card and of its groups.
public sealed class AIPositionScoreSearchHelper
{
    public const int FirstGroupId = 500000;

    private readonly Dictionary<int, AICardConfig> cardIdToAICardConfig = [];
    private readonly Dictionary<int, List<AISpawnPosData>> groupOffensiveToAISpawnPos = [];
    private readonly Dictionary<int, List<AISpawnPosData>> groupDefensiveToAISpawnPos = [];

    public AIPositionScoreSearchHelper(AIPositionScoreData[] rows, AITargetGroupConfigData[] groups)
    {
        InitGroupToAISpawnPosData(rows);
        InitCardIdToAICardConfig(groups, rows);
    }

    /// New objects on every call: the bot that plays them fills them in.
    public List<AICardConfig> GetAIDeckData(int[] cardIdList) => [.. cardIdList.Select(cardId => Cloner.DeepClone(cardIdToAICardConfig[cardId])!)];

    /// <summary>
    /// GetAIDeckData throws for a card where this is false.
    /// </summary>
    public bool HasCard(int cardId) => cardIdToAICardConfig.ContainsKey(cardId);

    private void InitGroupToAISpawnPosData(AIPositionScoreData[] rows)
    {
        // The inner loop moves i on. It compares the first row with itself to begin with, so each
        // round uses up at least one row.
        for (var i = 0; i < rows.Length;)
        {
            var first = rows[i];
            // Flags, weight, priority and offsets come from the first row of the run alone. An odd
            // last offset number is dropped: 1, 2, 3 gives just (1, 2).
            var position = new AISpawnPosData(first.AISPAWNPOSENUM, first.Posweight)
            {
                airUnit = first.Airunittarget,
                groundUnit = first.Groundunittarget,
                building = first.Buildingunittarget,
                priority = first.Priority,
                offsetList = [.. first.Offsetfrompos.Chunk(2).Where(pair => pair.Length == 2).Select(pair => new Vector2(pair[0], pair[1]))],
            };
            // Further rows of the same position only add their bonuses.
            for (; i < rows.Length && IsSamePosition(first, rows[i]); i++)
                if (rows[i].Combobonuswhendeploywith >= 0)
                    position.comboBonuses.Add(new() { cardId = rows[i].Combobonuswhendeploywith, priorityComboBonus = rows[i].Combobonus });

            var offensive = ListOf(groupOffensiveToAISpawnPos, first.Id);
            var defensive = ListOf(groupDefensiveToAISpawnPos, first.Id);
            if (first.AIPLAYSTYLE is AIPlayStyle.offensive or AIPlayStyle.both)
                offensive.Add(position);
            if (first.AIPLAYSTYLE is AIPlayStyle.defensive or AIPlayStyle.both)
                defensive.Add(position);
        }
    }

    private void InitCardIdToAICardConfig(AITargetGroupConfigData[] groups, AIPositionScoreData[] rows)
    {
        // Group places go in before the card's own, in the order of the groups.
        foreach (var group in groups)
            foreach (var cardId in group.Cardids.Reverse())
                Join(cardId, group.Groupid);
        foreach (var row in rows.Reverse())
            if (row.Id < FirstGroupId)
                Join(row.Id, row.Id);
    }

    /// <summary>
    /// Creates the card with priority 0 when first met. The position objects are shared by all
    /// cards of a group, so changing one here would change it for the others.
    /// </summary>
    private void Join(int cardId, int id)
    {
        if (!cardIdToAICardConfig.TryGetValue(cardId, out var card))
            cardIdToAICardConfig[cardId] = card = new(cardId, 0);
        card.preferOffensivePosList.AddRange(groupOffensiveToAISpawnPos.GetValueOrDefault(id, []));
        card.preferDefensivePosList.AddRange(groupDefensiveToAISpawnPos.GetValueOrDefault(id, []));
    }

    /// <summary>
    /// Weight, flags and priority are not compared, so a later row that differs in them is still
    /// folded into the first.
    /// </summary>
    private static bool IsSamePosition(AIPositionScoreData a, AIPositionScoreData b) =>
        a.Id == b.Id && a.AIPLAYSTYLE == b.AIPLAYSTYLE && a.Spawnoption == b.Spawnoption;

    private static List<AISpawnPosData> ListOf(Dictionary<int, List<AISpawnPosData>> map, int id)
    {
        if (!map.TryGetValue(id, out var list))
            map[id] = list = [];
        return list;
    }
}
