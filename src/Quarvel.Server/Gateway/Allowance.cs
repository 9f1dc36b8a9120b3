namespace Quarvel.Server;

/// Everybody may do a thing so many times at once, and once more after each pause.
internal sealed class Allowance(int atOnce, TimeSpan pause, TimeProvider clock)
{
    private const int FewPeople = 1000;

    private readonly Lock door = new();

    /// When all that somebody did is forgotten.
    private readonly Dictionary<string, DateTimeOffset> busyUntil = [];
    private int crowd = FewPeople;

    public bool Take(string who)
    {
        var now = clock.GetUtcNow();
        lock (door)
        {
            if (busyUntil.Count >= crowd)
            {
                foreach (var (other, end) in busyUntil)
                    if (end <= now)
                        busyUntil.Remove(other);
                crowd = Math.Max(busyUntil.Count * 2, FewPeople);
            }
            var busy = busyUntil.GetValueOrDefault(who);
            // Later than that it can only be by a clock that was ahead.
            if (busy < now || busy > now + atOnce * pause)
                busy = now;
            if (busy + pause > now + atOnce * pause)
                return false;
            busyUntil[who] = busy + pause;
            return true;
        }
    }
}
