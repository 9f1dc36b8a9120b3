namespace Quarvel.Rules;

/// What a ranked battle gives or takes, and where trophies lead.
public sealed class TrophyRules(BaseServerConfigManager config, TrophyRewardConfigData[] rows)
{
    /// For a won lesson.
    public const int Lesson = 30;

    /// From here on opponents count as weaker: else the top runs away.
    private const int TopTrophies = 3000;

    private readonly ConstantSearchValueHelper constants = config.constantSearchValueHelper;
    private readonly ArenaConfigDataSearchHelper arenas = new(config.GetArenaConfigDatas());

    /// Negative for a defeat. `difference` tells by how much the opponent's score is higher.
    public int GetChange(BattleResult result, float difference, int trophies)
    {
        if (result == BattleResult.Draw || result == BattleResult.Lose && trophies < constants.Subtracttrophythreshold)
            return 0;
        if (trophies > TopTrophies)
            difference = Math.Min(difference, -constants.Maxscoredifference);
        var row = Array.Find(rows, row => row.Iswinning == (result == BattleResult.Win)
            && difference >= row.Scoredifferencerange[0] && difference <= row.Scoredifferencerange[1]);
        return row?.Trophyreward ?? 0;
    }

    /// Arenas are never lost: ask with the most trophies ever held.
    public int GetArena(int maxTrophies) => Math.Max(arenas.GetArenaIDByTrophy(maxTrophies), 1);
}
