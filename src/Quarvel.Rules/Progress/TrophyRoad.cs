namespace Quarvel.Rules;

/// The trophy road: its steps are taken one after the other, as far as the most trophies ever held reach.
public sealed class TrophyRoad(RoadmapRewardConfigData[] rows, Func<IRandomService>? newRandom = null)
{
    private readonly RoadmapRewardSearchHelper road = new(rows);
    private readonly Func<IRandomService> newRandom = newRandom ?? (() => new CustomRandomService());

    /// Null when the step is not the next one or lies too high.
    public RoadmapRewardConfigData? GetNext(int step, int lastStep, int maxTrophies) =>
        step == lastStep + 1 && road.GetData(step) is { } row && row.Trophy <= maxTrophies ? row : null;

    /// Of several cards luck gives one.
    public Reward GetReward(RoadmapRewardConfigData row)
    {
        var id = row.Rewardidoptions is { Length: > 0 } options ? options[newRandom().GetInt(0, options.Length)] : row.Rewardid;
        return new(row.REWARDTYPE, id, row.Rewardquantity);
    }
}
