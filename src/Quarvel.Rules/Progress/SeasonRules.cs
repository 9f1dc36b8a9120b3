namespace Quarvel.Rules;

/// The end of a season: trophies fall, and a pack tells how far one came.
public sealed class SeasonRules(ConstantSearchValueHelper constants, SeasonRewardConfigData[] rows)
{
    /// Whoever has fewer than the threshold keeps them all.
    public int GetTrophiesInNewSeason(int trophies) =>
        trophies < constants.Seasonmedalthreshold ? trophies : GetTrophyAfterDowngrade(trophies);

    public SeasonRewardConfigData? GetReward(int trophies) =>
        Array.Find(rows, row => trophies >= row.Minmedal && trophies <= row.Maxmedal);

    public int GetTrophyAfterDowngrade(int trophyBefore)
    {
        var threshold = constants.Seasonmedalthreshold;
        return (int)MathF.Round(constants.Seasonresetrate * (trophyBefore - threshold) + threshold);
    }

    /// Undoes the downgrade, as far as its rounding lets it.
    public int GetTrophyBeforeDowngrade(int trophyAfter)
    {
        var threshold = constants.Seasonmedalthreshold;
        return threshold + (int)MathF.Round((trophyAfter - threshold) / constants.Seasonresetrate);
    }
}
