namespace Quarvel.Rules;

/// Cards grow with their copies and gold, players with the experience it gives.
public sealed class CardUpgrades(BaseServerConfigManager config)
{
    private readonly CastleLevelConfigData[] levels = config.GetCastleConfigDatas();

    /// Null for a card that is at its last level, or that has too few copies.
    public NextLvRequirementAndReward? PriceOf(InventoryCard card)
    {
        if (config.GetCardConfigData(card.CardId) is not { } row)
            return null;
        var price = config.upgradeUnitSearchHelper.GetNextLvRequirementAndReward(card.Level, row.RARITY);
        return price != null && card.Numb >= price.duplicationRequire ? price : null;
    }

    /// Takes the copies; the gold is the caller's.
    public void Upgrade(InventoryCard card, NextLvRequirementAndReward price)
    {
        var firstLevel = config.RarityToLevel(config.GetCardConfigData(card.CardId)!.RARITY);
        card.Numb -= (ushort)price.duplicationRequire;
        card.Level = (byte)(Math.Max((int)card.Level, firstLevel) + 1);
    }

    /// A card that is lent for one battle is as strong as its player, and never below its own first level.
    public int GetLentLevel(int cardId, int playerLevel) => Math.Max(playerLevel, config.RarityToLevel(config.GetCardConfigData(cardId)?.RARITY ?? Rarity.Common));

    /// The player's level after more experience, and the rows of the levels reached with their gold and gems.
    /// Experience is counted anew in each level.
    public (int Level, int Exp, List<CastleLevelConfigData> Reached) AddExperience(int level, int exp, int gained)
    {
        var reached = new List<CastleLevelConfigData>();
        exp += gained;
        while (level < levels.Length && exp >= levels[level - 1].Expfornextlv)
        {
            exp -= levels[level - 1].Expfornextlv;
            reached.Add(levels[level++]);
        }
        return (level, level < levels.Length ? exp : 0, reached);
    }
}
