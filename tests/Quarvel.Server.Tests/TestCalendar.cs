namespace Quarvel.Tests;

/// A clock whose calendar can be turned forward; what it measures goes on as before.
internal sealed class TestCalendar(TimeProvider clock) : TimeProvider
{
    public TimeSpan Ahead { get; set; }

    public override DateTimeOffset GetUtcNow() => clock.GetUtcNow() + Ahead;

    public override long GetTimestamp() => clock.GetTimestamp();
}
