namespace Quarvel.Server;

internal sealed class LuckyWheel
{
    /// What lies on it; empty until the player sees it for the first time.
    public SpinReward[] Fields { get; set; } = [];

    /// How far the player is in the cycle of each kind of spin.
    public int[] Steps { get; set; } = new int[4];

    public DateTime NextFreeSpin { get; set; }
    public DayCount VideoSpins { get; set; } = new();
    public DayCount VideoRefreshes { get; set; } = new();

    /// What a video doubles.
    public SpinReward? Bonus { get; set; }
}
