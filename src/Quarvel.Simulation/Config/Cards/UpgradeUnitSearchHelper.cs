namespace Quarvel.Simulation;

public sealed record NextLvRequirementAndReward(int duplicationRequire, int goldRequire, int expReceive);

/// What the next level of a card costs and gives.
public sealed class UpgradeUnitSearchHelper
{
    private readonly ConstantSearchValueHelper constantsConfig;
    private readonly Dictionary<int, UpgradeUnitConfigData> nextLevelToRequirement;

    public UpgradeUnitSearchHelper(UpgradeUnitConfigData[] rows, ConstantSearchValueHelper constants)
    {
        constantsConfig = constants;
        nextLevelToRequirement = rows.ByKey(row => row.Level);
    }

    /// Null for a card that can grow no further.
    public NextLvRequirementAndReward? GetNextLvRequirementAndReward(int currentLevel, Rarity rarity)
    {
        if (currentLevel >= constantsConfig.Unitmaxlevel)
            return null;

        // Copies are counted from the rarity's first level, gold and experience by the level itself.
        var startLevel = constantsConfig.Startlevelbyrarity[(int)rarity];
        var level = Math.Max(currentLevel, startLevel);
        if (!nextLevelToRequirement.TryGetValue(level - startLevel + 2, out var copies))
            return null;
        if (!nextLevelToRequirement.TryGetValue(level + 1, out var price))
            return null;
        return new(copies.Duplicationrequire, price.Goldrequire, price.Expreceive);
    }
}
