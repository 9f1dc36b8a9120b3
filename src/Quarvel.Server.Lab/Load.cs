using System.Diagnostics;
using System.Numerics;
using Quarvel.Simulation;

namespace Quarvel.Server.Lab;

/// Battles between players who play cards, and others who stand in the lobby and now and then change something.
internal static class Load
{
    private static readonly List<double> Waits = [];
    private static int fighting;

    public static async Task<int> Run(int battles, int players, int seconds)
    {
        using var folder = new ServerFolder();
        using var server = new ServerProcess(new(folder.Path));
        await server.Ready;
        var empty = server.Memory;

        var everybody = new Client[Math.Max(players, battles * 2)];
        var clock = Stopwatch.StartNew();
        await Parallel.ForAsync(0, everybody.Length, new ParallelOptions { MaxDegreeOfParallelism = 64 }, async (i, _) =>
            everybody[i] = (await Client.Enter(server.Lobby)).Client);
        Console.WriteLine($"{everybody.Length} players came in {clock.Elapsed.TotalSeconds:0.0} s; the server has {server.Memory - empty >> 20} MB more");

        using var end = new CancellationTokenSource();
        var lives = everybody.Select((player, i) => i < battles * 2 ? Fight(server, player, end.Token) : Idle(player, end.Token)).ToList();
        for (clock.Restart(); fighting < battles * 2 * 0.98 && clock.Elapsed < TimeSpan.FromSeconds(60);)
            await Task.Delay(200);
        Console.WriteLine($"{fighting / 2} battles run after {clock.Elapsed.TotalSeconds:0} s");

        await Task.Delay(3000);
        server.Forget();
        lock (Waits)
            Waits.Clear();
        var (processor, sent, before) = (server.ProcessorTime, BattleView.Received, MachineTime.Now());
        using var bare = new BareClock();
        clock.Restart();
        var least = fighting;
        while (clock.Elapsed.TotalSeconds < seconds)
        {
            await Task.Delay(500);
            least = Math.Min(least, fighting);
        }
        var (time, ticks, received, machine) = (clock.Elapsed.TotalSeconds, server.Ticks, BattleView.Received, MachineTime.Now());
        var cores = (server.ProcessorTime - processor).TotalSeconds / time;
        double[] waits;
        lock (Waits)
            waits = [.. Waits.Order()];
        Console.WriteLine($"""

            | battles at once | {fighting / 2}, never fewer than {least / 2} |
            | players | {everybody.Count(player => !player.IsGone)} of {everybody.Length} |
            | ticks | {ticks.All / time:0} a second; {ticks.PercentLate:0.00} % more than 50 ms late, worst {ticks.Worst:0} ms |
            | server | {cores:0.0} cores, {server.Memory >> 20} MB |
            | snapshots received | {(received.Snapshots - sent.Snapshots) / time:0} a second, {(received.Bytes - sent.Bytes) / Math.Max(received.Snapshots - sent.Snapshots, 1)} bytes each |
            | a stored request | median {waits.ElementAtOrDefault(waits.Length / 2):0.0} ms, 99 % within {waits.ElementAtOrDefault(waits.Length * 99 / 100):0.0} ms, of {waits.Length} |
            | the machine | {MachineTime.Busy(before, machine):0.0} of {Environment.ProcessorCount} cores busy, players and others' work included; who only slept woke 50 ms late {bare.Ticks.PercentLate:0.00} % of the time, worst {bare.Ticks.Worst:0} ms |
            """);

        await end.CancelAsync();
        foreach (var player in everybody)
            player.Dispose();
        await Task.WhenAll(lives);
        return ticks.All > 0 && ticks.LateOnes * 100L < ticks.All ? 0 : 1;
    }

    private static async Task Idle(Client player, CancellationToken end)
    {
        try
        {
            for (var avatar = 1; ; avatar = avatar % 9 + 1)
            {
                await Task.Delay(Random.Shared.Next(20_000), end);
                var begin = Stopwatch.GetTimestamp();
                await player.Ask(new(OperationsCode.ChangeAvatar) { [ParameterCode.AvatarId] = avatar });
                var wait = Stopwatch.GetElapsedTime(begin).TotalMilliseconds;
                lock (Waits)
                    Waits.Add(wait);
            }
        }
        catch (Exception e) when (e is OperationCanceledException or IOException)
        {
        }
    }

    private static async Task Fight(ServerProcess server, Client player, CancellationToken end)
    {
        while (!end.IsCancellationRequested && !player.IsGone)
            try
            {
                await FightOnce(server, player, end);
            }
            catch (Exception e) when (e is OperationCanceledException or IOException or TimeoutException)
            {
                await Task.Delay(500, CancellationToken.None);
            }
    }

    internal static async Task FightOnce(ServerProcess server, Client player, CancellationToken end)
    {
        var (called, over) = (player.Next(EventCode.Matching), player.Next(EventCode.GameOver));
        await player.Ask(new(OperationsCode.FindMatch)
        {
            [ParameterCode.GameMode] = GameplayMode.BridgeOfDeath,
            [ParameterCode.MatchMakingTime] = 12f,
            [ParameterCode.Param_1] = true,
            // Unranked: all cards are equally strong, and everybody suits everybody.
            [ParameterCode.Param_2] = 1,
        });
        var match = await called;
        var team = match.Int(ParameterCode.TeamId);
        using var view = new BattleView(server.Battles, player, match.Text(ParameterCode.TokenId));
        await view.Open;
        await player.Ask(new(OperationsCode.ReadyBattle));
        Interlocked.Increment(ref fighting);
        try
        {
            for (var card = 1; !over.IsCompleted; card++)
            {
                await Task.WhenAny(over, Task.Delay(Random.Shared.Next(1000, 4000), end));
                end.ThrowIfCancellationRequested();
                var place = BattleConfigs.LocalCenter + new Vector2(Random.Shared.NextSingle() * 4 - 2, -1 - Random.Shared.NextSingle() * 2);
                var input = new DeployTroop(UserInputType.DeployCardInHand, team, Random.Shared.Next(DataPacker.numOfCardInHand), card % 200, place);
                player.Send(new(OperationsCode.InputUnit) { [ParameterCode.InputUnit] = DataPacker.CreateInputData(input) });
            }
            await over;
        }
        finally
        {
            Interlocked.Decrement(ref fighting);
        }
    }
}
