namespace Quarvel.Server;

/// The real clock, but as fast as somebody wants it, and with days that pass at once: for scripts and tests that have no time.
/// `start`: What it shows at first, if not today.
public sealed class ScaledClock(Func<double> speed, DateTimeOffset? start = null) : TimeProvider
{
    /// A Wednesday morning, early in a season. Who begins here meets the same days whenever he runs.
    public static readonly DateTimeOffset OrdinaryDay = new(2026, 12, 9, 10, 0, 0, TimeSpan.Zero);

    private readonly Lock door = new();
    private readonly DateTimeOffset start = start ?? System.GetUtcNow();
    private long last = System.GetTimestamp(), passed, skipped;

    /// The calendar is turned forward; what the clock measures goes on as before.
    public void Pass(TimeSpan time) => Interlocked.Add(ref skipped, time.Ticks);

    public override long GetTimestamp()
    {
        lock (door)
        {
            var real = System.GetTimestamp();
            passed += (long)((real - last) * speed());
            last = real;
            return passed;
        }
    }

    public override DateTimeOffset GetUtcNow() => start + GetElapsedTime(0, GetTimestamp()) + new TimeSpan(Interlocked.Read(ref skipped));
}
