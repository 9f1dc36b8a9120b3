namespace Quarvel.Server;

/// The real clock, but as fast as somebody wants it: for scripts and tests that have no time.
public sealed class ScaledClock(Func<double> speed) : TimeProvider
{
    private readonly Lock door = new();
    private readonly DateTimeOffset start = System.GetUtcNow();
    private long last = System.GetTimestamp(), passed;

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

    public override DateTimeOffset GetUtcNow() => start + GetElapsedTime(0, GetTimestamp());
}
