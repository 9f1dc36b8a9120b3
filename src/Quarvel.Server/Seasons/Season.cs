namespace Quarvel.Server;

/// Seasons follow each other without a gap, each four weeks long; the first one is number 0.
internal static class Season
{
    private static readonly DateTime First = new(2026, 1, 5, 0, 0, 0, DateTimeKind.Utc);
    private static readonly TimeSpan Length = TimeSpan.FromDays(28);

    public static int At(DateTime time) => Math.Max((int)((time - First) / Length), 0);

    public static DateTime Start(int number) => First + number * Length;
}
