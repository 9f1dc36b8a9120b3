/*
 * Keeps forty guests busy on one server for the given minutes and prints ten times how much memory
 * it takes. The guests share `regulars` under its lock: `Choose` takes an id from the front, and
 * `Visit` puts it at the end once its player has signed in. The run succeeds only if the server is
 * still alive and has not complained.
 */
using System.Diagnostics;

namespace Quarvel.Server.Lab;

/// Evenings by the thousand: everybody signs in, fights once and leaves, and somebody else comes. A server's memory must settle.
internal static class Wear
{
    private const int Guests = 40, MostRegulars = 2000, Speed = 30, Looks = 10;

    public static async Task<int> Run(int minutes)
    {
        using var folder = new ServerFolder();
        using var server = new ServerProcess(new(folder.Path, Speed));
        await server.Ready;
        using var end = new CancellationTokenSource(TimeSpan.FromMinutes(minutes));
        var (regulars, visits, battles) = (new List<string>(), 0, 0);
        var guests = Enumerable.Range(0, Guests).Select(_ => Task.Run(Visit)).ToArray();
        for (var (clock, look) = (Stopwatch.StartNew(), 1); look <= Looks; look++)
        {
            // Reckoned from the start, so that delays don't add up: of 60 minutes, the third look
            // is due after 18.
            await Task.Delay(Math.Max(0, (int)(TimeSpan.FromMinutes(minutes) * look / Looks - clock.Elapsed).TotalMilliseconds));
            // Each guest counts his own fight, so two counts are taken as one battle.
            Console.WriteLine($"| {clock.Elapsed.TotalMinutes:0} minutes | {visits} visits, {battles / 2} battles | {server.Memory >> 20} MB, {server.Heap >> 20} of them objects |");
        }
        await Task.WhenAll(guests);
        return server is { IsAlive: true, Complaints: 0 } ? 0 : 1;

        async Task Visit()
        {
            while (!end.IsCancellationRequested)
                try
                {
                    using var guest = (await Client.Enter(server.Lobby, Choose())).Client;
                    Interlocked.Increment(ref visits);
                    lock (regulars)
                        if (!regulars.Contains(guest.UserId))
                            regulars.Add(guest.UserId);
                    await Load.FightOnce(server, guest, end.Token);
                    Interlocked.Increment(ref battles);
                }
                catch (Exception e) when (e is OperationCanceledException or IOException or TimeoutException)
                {
                }
        }

        // First new ones, then whoever hasn't been here for long.
        string Choose()
        {
            lock (regulars)
            {
                if (regulars.Count < MostRegulars)
                    return "";
                var id = regulars[0];
                // Nobody else can draw him until he has signed in. If that fails, he is forgotten
                // and a new one fills the gap.
                regulars.RemoveAt(0);
                return id;
            }
        }
    }
}
