namespace Quarvel.Server;

/// Memory is given back when objects are collected, and after a rush nothing asks for that any more. So this does, once it has become quiet.
internal static class SpareMemory
{
    private const long Rush = 20 << 20;

    /// By then those who left are forgotten, too.
    private const int QuietMinutes = 12;

    public static async Task Watch()
    {
        using var minute = new PeriodicTimer(TimeSpan.FromMinutes(1));
        var (before, busiest, quiet) = (0L, 0L, 0);
        while (await minute.WaitForNextTickAsync())
        {
            var allocated = GC.GetTotalAllocatedBytes();
            var now = allocated - before;
            (before, busiest) = (allocated, Math.Max(busiest, now));
            quiet = busiest > Rush && now < busiest / 4 ? quiet + 1 : 0;
            if (quiet < QuietMinutes)
                continue;
            (busiest, quiet) = (now, 0);
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive);
        }
    }
}
