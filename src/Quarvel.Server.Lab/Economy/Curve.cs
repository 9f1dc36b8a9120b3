using System.Globalization;

namespace Quarvel.Server.Lab.Economy;

/// Plays accounts of four habits through the server's rules, without a server, and prints what becomes of them.
internal static class Curve
{
    public static int Print(int accounts, int days)
    {
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        var battles = new BattleSamples();
        foreach (var habit in Habit.All)
        {
            var players = Enumerable.Range(0, accounts).Select(seed => new Account(habit, battles, seed)).ToList();
            Table.Print(habit, [.. players.AsParallel().AsOrdered().Select(player => player.Live(days))]);
            Table.PrintEntries(players);
        }
        return 0;
    }
}
