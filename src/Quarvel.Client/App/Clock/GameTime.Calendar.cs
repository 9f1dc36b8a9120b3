namespace Quarvel.Client.App;

public static partial class GameTime
{
    private static readonly TimeSpan MostApart = TimeSpan.FromSeconds(5);
    private static readonly PerRun<DateTime> Beginning = new(() => DateTime.UtcNow.AddSeconds(-Time.Passed));
    private static readonly PerRun<TimeSpan> Skipped = new(() => default);
    private static readonly PerRun<DateTime> Heard = new(() => default);
    private static readonly PerRun<bool> IsApart = new(() => false);

    /// What the server ends and begins goes by its clock, whatever the device's own one shows or is set to meanwhile.
    public static DateTime UtcNow => Beginning.Value.AddSeconds(Time.Passed);

    /// When errands, nests and deals are new.
    public static TimeSpan UntilMidnight => UtcNow.Date.AddDays(1) - UtcNow;

    /// The device's clock, for what only the device remembers.
    public static DateTime Now => DateTime.Now + Skipped.Value;

    private static DateTime DeviceUtc => DateTime.UtcNow + Skipped.Value;

    /// The server told its time.
    public static void Follow(DateTime server) => Beginning.Value = server.AddSeconds(-Time.Passed);

    /// It tells its time again and again: this device may have slept, or somebody has put a clock right. One word alone may have been on its way meanwhile.
    public static void Compare(DateTime server)
    {
        if (server == Heard.Value) return;
        Heard.Value = server;
        var wasApart = IsApart.Value;
        IsApart.Value = (server - UtcNow).Duration() > MostApart;
        if (wasApart && IsApart.Value) Follow(server);
    }

    /// For scripts and tests, which don't wait for tomorrow.
    public static void Pass(TimeSpan time)
    {
        Beginning.Value += time;
        Skipped.Value += time;
    }
}
