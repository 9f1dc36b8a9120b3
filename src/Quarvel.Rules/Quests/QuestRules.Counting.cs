namespace Quarvel.Rules;

public sealed partial class QuestRules
{
    /// Deeds outside of battles. Some quests ask what it was done to: `about` is its rarity.
    public void Count(QuestLog log, TriggerType deed, int quantity, Rarity? about = null) => Advance(log, row =>
        row.TRIGGERTYPE == deed || QuestKind.Of(row.TRIGGERTYPE).Deed == deed && row.Triggerparams[0] == (int?)about ? quantity : 0);

    /// What a battle adds to each quest, by the quest's id, told by the battle's statistics.
    public Dictionary<int, int> GetDeeds(GamePlayStatisticModule battle, int team, bool hasWon) => rows.Values
        .ToDictionary(row => row.Id, row => QuestKind.Of(row.TRIGGERTYPE).CountBattle?.Invoke(new(battle, team, hasWon), row.Triggerparams) ?? 0)
        .Where(deed => deed.Value > 0).ToDictionary();

    public void CountBattle(QuestLog log, IReadOnlyDictionary<int, int> deeds) => Advance(log, row => deeds.GetValueOrDefault(row.Id));

    private void Advance(QuestLog log, Func<QuestConfigData, int> count)
    {
        foreach (var quest in log.Quests)
        {
            if (quest.status != QuestState.Doing || !rows.TryGetValue(quest.Id, out var row))
                continue;
            quest.progress = Math.Min(quest.progress + count(row), row.Targetquantity);
            if (quest.progress >= row.Targetquantity)
                quest.status = QuestState.Complete;
        }
    }
}
