namespace Quarvel.Rules;

public sealed partial class QuestRules
{
    /// Deeds outside of battles.
    public void Count(QuestLog log, TriggerType deed, int quantity) => Advance(log, row => row.TRIGGERTYPE == deed ? quantity : 0);

    public void CountUpgrade(QuestLog log, Rarity rarity) => Advance(log, row => row.TRIGGERTYPE switch
    {
        TriggerType.UpgradeAnyCard => 1,
        >= TriggerType.UpgradeCardCommon and <= TriggerType.UpgradeCardHero => row.Triggerparams[0] == (int)rarity ? 1 : 0,
        _ => 0,
    });

    /// What a battle adds to each quest, by the quest's id, told by the battle's statistics.
    public Dictionary<int, int> GetDeeds(GamePlayStatisticModule battle, int team, bool hasWon) =>
        rows.Values.ToDictionary(row => row.Id, row => Count(row, battle, team, hasWon)).Where(deed => deed.Value > 0).ToDictionary();

    public void CountBattle(QuestLog log, IReadOnlyDictionary<int, int> deeds) => Advance(log, row => deeds.GetValueOrDefault(row.Id));

    private static int Count(QuestConfigData row, GamePlayStatisticModule battle, int team, bool hasWon)
    {
        var asked = row.Triggerparams;
        return row.TRIGGERTYPE switch
        {
            <= TriggerType.PlayLegend => battle.GetNumberTroopSpawnedByRarity(team, (Rarity)asked[0]),
            <= TriggerType.PlaySpell => battle.GetNumberTroopSpawnedByTroopType(team, (TroopType)asked[0]),
            TriggerType.PlayLessThanMana => battle.GetNumberTroopSpawnedByManaCost(team, asked[0], CompareEnum.Less),
            TriggerType.PlayWithManaAt => battle.GetNumberTroopSpawnedByManaCost(team, asked[0], CompareEnum.Equal),
            TriggerType.PlayMoreThanMana => battle.GetNumberTroopSpawnedByManaCost(team, asked[0], CompareEnum.More),
            TriggerType.PlayCardWithId => battle.GetNumberTroopSpawnedByTroopIds(team, asked),
            TriggerType.DestroyCardId => battle.GetNumberTroopDestroyedByTroopIds(team, asked),
            TriggerType.DealDamage => battle.GetTotalDamage(team),
            TriggerType.LetsBattle => 1,
            TriggerType.WinBattle => hasWon ? 1 : 0,
            TriggerType.WinBattleWithCardId or TriggerType.WinBattleWithTwoCardIds =>
                hasWon && asked.All(card => battle.HasCardInDeck(team, [card])) ? 1 : 0,
            _ => 0,
        };
    }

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
