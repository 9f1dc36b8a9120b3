namespace Quarvel.Server;

/// The keys that open won packs. They grow back one by one up to a full ring; more than that only comes as a reward.
internal sealed class KeyRing
{
    public int Count { get; set; }

    /// When the last key grew back, or when the ring ceased to be full.
    public DateTime LastKey { get; set; }

    /// Videos watched today to shorten the wait.
    public DayCount Hurries { get; set; } = new();

    public void Refill(DateTime now, int full, TimeSpan time)
    {
        if (Count >= full)
        {
            LastKey = now;
            return;
        }
        var grown = (int)Math.Min((now - LastKey) / time, full - Count);
        if (grown <= 0)
            return;
        Count += grown;
        LastKey = Count >= full ? now : LastKey + grown * time;
    }
}
