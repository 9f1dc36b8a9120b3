/*
 * Scales sheet values to a card's level and answers questions about card rows. The constructor
 * indexes cards and castle heroes by id; the getters look up a row, cut its value to a whole
 * number and pass it to the static GetValueAtLevel. An unknown id makes them throw.
 */
namespace Quarvel.Simulation;

/// Card values at a card's level. The sheets hold those of level 9; each level is a tenth more.
public sealed class CardConfigValueSearchHelper
{
    public const int CONFIG_LEVEL = 9;
    public const int MAX_LEVEL_COUNT_FROM1 = 14;
    public const float UPGRADE_INCREMENT = 1.1f;
    /// <summary>
    /// This is 1 / 1.1, so a step down undoes a step up except for rounding.
    /// </summary>
    public const float REVERSED_UPGRADE_INCREMENT = 0.9090909f;

    public readonly Dictionary<int, CardConfigData> cardIdToCardData;
    private readonly Dictionary<int, HeroConfigsData> cardIdToHeroOnCastleData;
    private readonly CardConfigData[] cacheConfigData;

    public CardConfigValueSearchHelper(CardConfigData[] cards, HeroConfigsData[] heroes)
    {
        // The array is copied but its rows are shared with the caller.
        cacheConfigData = [.. cards];
        cardIdToCardData = cards.ByKey(card => card.Id);
        cardIdToHeroOnCastleData = heroes.ByKey(hero => hero.Id);
    }

    /// Each level's value is brought to a whole number before the next, as players see them grow.
    public static int GetValueAtLevel(int level, int valueAt9)
    {
        // Level 0 is treated as 1, and 20 as 14.
        level = Math.Clamp(level, 1, MAX_LEVEL_COUNT_FROM1);
        var value = valueAt9;
        // Rounding at each step matters: 105 at level 7 goes to 95 and then 86, while dividing by
        // 1.21 at once would give 87.
        for (; level < CONFIG_LEVEL; level++)
            value = (int)MathF.Round(value * REVERSED_UPGRADE_INCREMENT);
        for (; level > CONFIG_LEVEL; level--)
            value = (int)MathF.Round(value * UPGRADE_INCREMENT);
        return value;
    }

    public int GetValueAtLevel(int cardId, int level, int valueAt9) => GetValueAtLevel(level, valueAt9);

    public int GetHp(int cardId, int level) => GetValueAtLevel(level, (int)cardIdToCardData[cardId].Hp);
    public int GetDamage(int cardId, int level) => GetValueAtLevel(level, (int)cardIdToCardData[cardId].Damage);
    public int GetCastleDamage(int cardId, int level) => GetValueAtLevel(level, (int)cardIdToCardData[cardId].Castledamage);
    public int GetHeroOnCastleDamage(int heroId, int level) =>
        GetValueAtLevel(level, (int)cardIdToHeroOnCastleData[heroId].Damage);

    public bool HasHp(int cardId) => cardIdToCardData[cardId].Hp > 0;
    public bool HasDamageValue(int cardId) => cardIdToCardData[cardId].Damage > 0;
    /// <summary>
    /// Castle damage equal to the normal damage does not count as a value of its own.
    /// </summary>
    public bool HasCastleDamageValue(int cardId)
    {
        var card = cardIdToCardData[cardId];
        return card.Castledamage > 0 && card.Castledamage != card.Damage;
    }

    /// <summary>
    /// Matches the arena exactly, so cards unlocked earlier are left out.
    /// </summary>
    public List<CardConfigData> GetListCardCanUnlockAtArena(int arena) =>
        [.. cacheConfigData.Where(card => card.Isenableingame && card.Unlockatarena == arena)];
}
