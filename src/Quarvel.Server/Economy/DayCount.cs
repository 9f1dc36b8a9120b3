namespace Quarvel.Server;

/// Begins anew each day.
internal sealed class DayCount
{
    public DateTime Day { get; set; }
    public int Count { get; set; }

    public int On(DateTime now) => now.Date == Day ? Count : 0;

    public void Add(DateTime now) => (Count, Day) = (On(now) + 1, now.Date);
}
