namespace Quarvel.Server;

/// Seasons follow each other without a gap, each four weeks long; the first one is number 0.
internal static class Season
{
    /// What the client may know of earlier ones.
    public const int Remembered = 5;

    public static readonly TimeSpan Length = TimeSpan.FromDays(28);

    private static readonly DateTime First = new(2026, 1, 5, 0, 0, 0, DateTimeKind.Utc);

    /// No ranked battle begins so shortly before the end, and none before the trophies of everybody who is there were counted.
    private static readonly TimeSpan LastMinute = TimeSpan.FromMinutes(1), Counting = TimeSpan.FromSeconds(30);

    public static int At(DateTime time) => Math.Max((int)((time - First) / Length), 0);

    public static DateTime Start(int number) => First + number * Length;

    public static SeasonPhase PhaseAt(DateTime time)
    {
        var number = At(time);
        return time >= Start(number + 1) - LastMinute ? SeasonPhase.Ending
            : number > 0 && time < Start(number) + Counting ? SeasonPhase.Counting : SeasonPhase.Running;
    }
}

/// As the client knows them.
internal enum SeasonPhase
{
    Running = 1,
    Ending,
    Counting,
}
