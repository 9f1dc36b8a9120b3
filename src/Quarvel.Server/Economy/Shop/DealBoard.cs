namespace Quarvel.Server;

/// The day's deals; they are drawn when somebody looks at them for the first time that day.
internal sealed class DealBoard
{
    public DailyDealData[] Deals { get; set; } = [];
    public DateTime Until { get; set; }
    public int VideoRefreshes { get; set; }
    public int GemRefreshes { get; set; }

    /// The last one that was bought, if a video doubles it: also when others have come while he watched.
    public DailyDealData? Bonus { get; set; }
}
