namespace Quarvel.Protocol;

/// A season; its times are ticks in universal time.
public sealed class SeasonData
{
    public int Id { get; set; }
    public long StartTime { get; set; }
    public long EndTime { get; set; }
    public string cacheData { get; set; } = "";
    public int seasonPhase { get; set; }
}
