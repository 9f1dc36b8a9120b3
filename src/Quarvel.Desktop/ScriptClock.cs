using Quarvel.Engine;

namespace Quarvel.Desktop;

/// <summary>The real clock, but as fast as the script wants it.</summary>
internal sealed class ScriptClock : TimeProvider
{
    private readonly Lock door = new();
    private readonly DateTimeOffset start = System.GetUtcNow();
    private readonly long began = System.GetTimestamp();
    private long last, now;

    public ScriptClock() => last = now = began;

    public override long GetTimestamp()
    {
        lock (door)
        {
            var real = System.GetTimestamp();
            now += (long)((real - last) * (double)Time.Speed);
            last = real;
            return now;
        }
    }

    public override DateTimeOffset GetUtcNow() => start + GetElapsedTime(began, GetTimestamp());
}
