namespace Quarvel.Server.Lab.Economy;

/// How long somebody plays, by sessions of a day in minutes.
internal sealed record Habit(string Name, Func<DayOfWeek, int[]> Sessions)
{
    public static readonly Habit[] All =
    [
        new("40 minutes a day", _ => [40]),
        new("10 minutes a day", _ => [10]),
        new("3 hours a day", _ => [60, 60, 60]),
        new("weekends, 90 minutes a day", day => day is DayOfWeek.Saturday or DayOfWeek.Sunday ? [45, 45] : []),
    ];
}
