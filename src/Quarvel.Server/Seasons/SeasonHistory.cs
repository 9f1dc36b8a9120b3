namespace Quarvel.Server;

/// What a player brought home from his last season.
internal sealed class SeasonHistory
{
    /// The season in which he plays; -1 before the first.
    public int Number { get; set; } = -1;

    public int LastTrophies { get; set; }

    /// The season whose pack waits for him, or was taken last.
    public int RewardOf { get; set; } = -1;
    public bool IsRewardWaiting { get; set; }
}
