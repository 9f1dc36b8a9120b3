namespace Quarvel.Server;

/// Which packs battles give, one after the other.
internal sealed class PackCycle
{
    public int Step { get; set; }
    public int Skipped { get; set; }
    public int GoldRewardsToday { get; set; }
    public string LastGoldReward { get; set; } = "1/1/2000";

    /// Won, and neither opened nor skipped.
    public WinRewardData? Won { get; set; }

    /// What a video adds to the last opened pack.
    public List<CardFromCardPackData> Bonus { get; set; } = [];

    /// The lesson's row that tells what is in that pack; 0 when chance does.
    public int WonInLesson { get; set; }
}
