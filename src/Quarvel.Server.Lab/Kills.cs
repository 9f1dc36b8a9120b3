using System.Diagnostics;

namespace Quarvel.Server.Lab;

/// Kills servers at random moments, most while players change their accounts, some while they start.
internal static class Kills
{
    private const int WitnessesEach = 20, MostChangesInLife = 400;

    public static async Task<int> Run(int kills, int servers, int minutes)
    {
        var clock = Stopwatch.StartNew();
        var (left, done) = (kills, 0);
        var witnesses = new List<Witness>();
        await Task.WhenAll(Enumerable.Range(0, servers).Select(async _ =>
        {
            using var folder = new ServerFolder();
            var mine = Enumerable.Range(0, WitnessesEach).Select(_ => new Witness()).ToList();
            lock (witnesses)
                witnesses.AddRange(mine);
            while (clock.Elapsed.TotalMinutes < minutes && Interlocked.Decrement(ref left) >= 0)
            {
                using var server = new ServerProcess(folder.Path);
                if (Random.Shared.Next(10) == 0)
                    await Task.WhenAny(server.Ready, Task.Delay(Random.Shared.Next(1500)));
                else
                {
                    await server.Ready;
                    var lives = Task.WhenAll(mine.Select(witness => witness.Live(server.Lobby)));
                    var last = mine.Sum(witness => witness.Answered) + Random.Shared.Next(MostChangesInLife);
                    while (!lives.IsCompleted && mine.Sum(witness => witness.Answered) < last)
                        await Task.Delay(1);
                    server.Kill();
                    await lives;
                }
                if (Interlocked.Increment(ref done) % 20 == 0)
                    Console.WriteLine($"{done} kills, {witnesses.Sum(witness => witness.Answered)} answered changes, {witnesses.Sum(witness => witness.Faults)} faults, {clock.Elapsed.TotalMinutes:0.0} min");
            }
            // Those whose gems were spent long ago too.
            using var final = new ServerProcess(folder.Path);
            await final.Ready;
            foreach (var witness in mine)
                await witness.CheckAll(final.Lobby);
        }));

        var faults = witnesses.Sum(witness => witness.Faults);
        Console.WriteLine($"""

            | kills | {done} in {clock.Elapsed.TotalMinutes:0.0} min |
            | accounts | {witnesses.Sum(witness => witness.Accounts)} |
            | answered changes | {witnesses.Sum(witness => witness.Answered)} |
            | asked when the server died, done or not | {witnesses.Sum(witness => witness.Unanswered)} |
            | lost, doubled or damaged | {faults} |
            """);
        return faults == 0 ? 0 : 1;
    }
}
