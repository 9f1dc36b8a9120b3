/*
 * Bot card lists become a `DeckData` whose levels follow the player's own deck, the arena and
 * whether the bot should win or lose. `MakeDeck` first collects the cards at level 1, then asks
 * `CalculateAvgLevelByRarity` for a function from rarity to the player's average, and last sets
 * the hero's, castle's and troops' levels from it.
 */
namespace Quarvel.Simulation;

/// Makes the battle deck of a bot, at levels that suit its purpose.
public sealed class AIDeckLevels(BaseServerConfigManager configManager, IRandomService rng)
{
    private const int FirstTroopId = 1000;

    private readonly int maxLevel = configManager.constantSearchValueHelper.Unitmaxlevel;

    public DeckData MakeDeck(List<AICardConfig> cards, AIDeckSetupType setupType, DeckData userDeckData, int userCurArena)
    {
        var deck = new DeckData();
        foreach (var card in cards)
        {
            // Skills get no entry in the battle deck; the hero goes to its own field and the rest
            // to the card list.
            if (SimulatorTools.IsSkillId(card.cardId))
                continue;
            if (RarityOf(card.cardId) == Rarity.Hero)
                deck.heroData = new CardData(card.cardId, 1);
            else
                deck.AddCard(new CardData(card.cardId, 1));
        }

        var average = CalculateAvgLevelByRarity(userDeckData);
        // With a player average of 6 for heroes, the bot's hero gets 7 to win, held at `maxLevel`,
        // or 5 to lose, but not below the start level.
        var heroLevel = setupType switch
        {
            AIDeckSetupType.ToWinUser => Math.Min(maxLevel, (int)MathF.Ceiling(average(Rarity.Hero) + 1)),
            AIDeckSetupType.ToLoseUser => Math.Max(StartLevel(Rarity.Hero), (int)MathF.Floor(average(Rarity.Hero) - 1)),
            _ => StartLevel(Rarity.Hero),
        };
        deck.castleLevel = setupType == AIDeckSetupType.HaveMinLevel ? 1 : configManager.aIValueSearchHelper.GetCastleLevel(userCurArena);
        if (deck.heroData is not null)
            deck.heroData.cardLevel = heroLevel;
        for (var i = deck.cardDatas.Count - 1; i >= 0; i--)
        {
            var card = deck.cardDatas[i];
            // Ids below 1000 share the hero's level instead of drawing one of their own.
            card.cardLevel = card.cardId < FirstTroopId ? heroLevel : TroopLevel(RarityOf(card.cardId));
        }
        return deck;

        int TroopLevel(Rarity rarity)
        {
            if (setupType == AIDeckSetupType.HaveMinLevel)
                return StartLevel(rarity);
            // A draw of 0.85 or more makes the step 2 levels. With an average of 7.4 and a step of
            // 1, winning gives 8 and losing 6, unless the arena's usual level is higher.
            var difference = rng.GetFloat(0, 1, true) >= 0.85f ? 2 : 1;
            var usual = configManager.aIValueSearchHelper.GetDefaultLevel(rarity, userCurArena);
            return setupType == AIDeckSetupType.ToWinUser
                ? Math.Min(maxLevel, Math.Max(usual, (int)MathF.Floor(average(rarity) + difference)))
                : Math.Max(usual, (int)MathF.Floor(average(rarity) - difference));
        }
    }

    private Func<Rarity, float> CalculateAvgLevelByRarity(DeckData userDeckData)
    {
        var heroLevel = userDeckData.heroData?.cardLevel ?? StartLevel(Rarity.Hero);
        // The hero's level is appended, so the `Hero` rarity has at least one entry even when the
        // player's deck has no hero.
        var levels = userDeckData.cardDatas.Where(card => card.cardId >= FirstTroopId)
            .Select(card => (Rarity: RarityOf(card.cardId), card.cardLevel)).Append((Rarity.Hero, heroLevel)).ToLookup(card => card.Item1, card => card.Item2);
        // The hero counts as one more card, which also keeps the divisor above zero for an empty
        // list: cards at 5 and 7 with a hero at 3 give 15 / 3 = 5.
        var whole = (float)(userDeckData.cardDatas.Sum(card => card.cardLevel) + heroLevel) / (userDeckData.cardDatas.Count + 1);
        // A rarity that the player's deck lacks falls back to the average of the whole deck.
        return rarity => Math.Max(StartLevel(rarity), levels.Contains(rarity) ? (float)levels[rarity].Average() : whole);
    }

    private int StartLevel(Rarity rarity) => configManager.RarityToLevel(rarity);

    private Rarity RarityOf(int cardId) => configManager.GetCardConfigData(cardId)?.RARITY ?? Rarity.Common;
}
