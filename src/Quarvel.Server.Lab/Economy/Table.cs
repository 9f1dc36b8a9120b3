using Quarvel.Simulation;

namespace Quarvel.Server.Lab.Economy;

internal static class Table
{
    private static readonly int[] Days = [1, 4, 7, 14, 28, 60, 90];

    private static readonly (string Name, Func<Day, double> Value, string Format)[] Columns =
    [
        ("arena", day => day.Arena, "0.0"),
        ("level", day => day.Level, "0.0"),
        ("cards", day => day.Cards, "0"),
        ("deck level", day => day.DeckLevel, "0.0"),
        ("gold", day => day.Gold, "0"),
        ("purse", day => day.Purse, "0"),
        ("gems", day => day.Gems, "0"),
        ("packs", day => day.Packs, "0.0"),
        ("left", day => day.PacksLeft, "0.0"),
        ("treats", day => day.Treats, "0.0"),
        ("still", day => day.Still, "0.0"),
    ];

    /// The levels that bots of the arena should have.
    public static void PrintEntries(List<Account> players)
    {
        Console.WriteLine("\n| enters arena | day | castle | common | rare | epic | legendary | hero |\n|---|---|---|---|---|---|---|---|");
        foreach (var arena in players.SelectMany(player => player.Entries).GroupBy(entry => entry.Key, entry => entry.Value).OrderBy(arena => arena.Key))
        {
            var levels = Enumerable.Range(0, (int)Rarity.Length).Select(rarity => arena.SelectMany(entry => entry.Cards[(Rarity)rarity]).DefaultIfEmpty().Average());
            Console.WriteLine($"| {arena.Key} | {arena.Average(entry => entry.Day):0} | {arena.Average(entry => entry.Castle):0.0} | {string.Join(" | ", levels.Select(level => level.ToString("0.0")))} |");
        }
    }

    /// Means over all accounts, each on the last day it played until then.
    public static void Print(Habit habit, List<List<Day>> lives)
    {
        Console.WriteLine($"\n| {habit.Name} | {string.Join(" | ", Columns.Select(column => column.Name))} |");
        Console.WriteLine("|---" + string.Concat(Enumerable.Repeat("|---", Columns.Length)) + "|");
        foreach (var number in Days)
        {
            var played = lives.SelectMany(life => life.FindAll(day => day.Number <= number).TakeLast(1)).ToList();
            if (played.Count > 0 && number <= lives.Max(life => life[^1].Number) + 6)
                Console.WriteLine($"| {number} | {string.Join(" | ", Columns.Select(column => played.Average(column.Value).ToString(column.Format)))} |");
        }
    }
}
