using System.Diagnostics;

namespace Quarvel.Server.Lab;

/// Kills servers at random moments, most while players change their accounts, some while they start.
internal static class Kills
{
    private const int WitnessesEach = 16, CouplesEach = 4, MostChangesInLife = 400, Season = 28;
    private const double Speed = 5;
    private static readonly TimeSpan LongestLife = TimeSpan.FromSeconds(4);

    public static async Task<int> Run(int kills, int servers, int minutes)
    {
        var clock = Stopwatch.StartNew();
        var (left, done) = (kills, 0);
        var all = new List<ILife>();
        await Task.WhenAll(Enumerable.Range(0, servers).Select(async _ =>
        {
            using var folder = new ServerFolder();
            ILife[] mine = [.. Enumerable.Range(0, WitnessesEach).Select(_ => new Witness()), .. Enumerable.Range(0, CouplesEach).Select(_ => new Couple())];
            lock (all)
                all.AddRange(mine);
            var days = 0;
            while (clock.Elapsed.TotalMinutes < minutes && Interlocked.Decrement(ref left) >= 0)
            {
                using var server = new ServerProcess(new(folder.Path, Speed, days));
                if (Random.Shared.Next(10) == 0)
                    await Task.WhenAny(server.Ready, Task.Delay(Random.Shared.Next(1500)));
                else
                {
                    await server.Ready;
                    if (Random.Shared.Next(8) == 0)
                    {
                        // Whoever waits for a pack gets it first: it is remembered for a day.
                        await Task.WhenAll(mine.Select(life => life.Settle(server.Lobby)));
                        server.Pass(Season);
                        days += Season;
                    }
                    await LiveAndDie(server, mine);
                }
                if (Interlocked.Increment(ref done) % 20 == 0)
                    Console.WriteLine($"{done} kills, {all.Sum(life => life.Answered)} answered changes, {all.Sum(life => life.Faults)} faults, {clock.Elapsed.TotalMinutes:0.0} min");
            }
            // Those whose gems were spent long ago too.
            using var final = new ServerProcess(new(folder.Path, Speed, days));
            await final.Ready;
            foreach (var life in mine)
                await life.CheckAll(final.Lobby);
        }));

        Console.WriteLine($"\n| kills | {done} in {clock.Elapsed.TotalMinutes:0.0} min |\n{Describe(all)}");
        return all.Sum(life => life.Faults) == 0 ? 0 : 1;
    }

    public static string Describe(IReadOnlyCollection<ILife> all) => $"""
        | accounts | {all.Sum(life => life.Accounts)} |
        | answered changes | {all.Sum(life => life.Answered)} |
        | asked when a server died, done or not | {all.Sum(life => life.Unanswered)} |
        | lost, doubled or damaged | {all.Sum(life => life.Faults)} |
        """;

    /// Some after so many changes, which are quick; some after a time, in which battles end.
    private static async Task LiveAndDie(ServerProcess server, ILife[] mine)
    {
        var lives = Task.WhenAll(mine.Select(life => life.Live(server.Lobby)));
        var time = Random.Shared.Next(2) == 0 ? Task.Delay(LongestLife * Random.Shared.NextDouble()) : null;
        var last = time is null ? mine.Sum(life => life.Answered) + Random.Shared.Next(MostChangesInLife) : int.MaxValue;
        while (!lives.IsCompleted && time is not { IsCompleted: true } && mine.Sum(life => life.Answered) < last)
            await Task.Delay(1);
        server.Kill();
        await lives;
    }
}
