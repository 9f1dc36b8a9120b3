/*
 * Runs three server processes on one database, lets 90 Witness and 30 Couple guests play, and
 * kills the servers in turn to measure how soon the thrown players are answered again. Each Guest
 * loops in Play and draws another server whenever its life breaks off. Run follows them by Place
 * and Answered, and puts new processes into the same array that the guests read. At the end all
 * servers go, and each life is checked through one fresh server. The exit code is 2 without a
 * database, 1 with faults, otherwise 0.
 */
using System.Diagnostics;

namespace Quarvel.Server.Lab;

/// Several servers share accounts and battles. One is killed while everybody plays; its players go on elsewhere.
internal static class Cluster
{
    private const int Servers = 3, Witnesses = 90, Couples = 30, FirstNumber = 20, MostTries = 5;
    private const double Speed = 5;

    public static async Task<int> Run(int kills, int seconds)
    {
        if (Environment.GetEnvironmentVariable("QUARVEL_DATABASE") is not { } database)
        {
            Console.Error.WriteLine("QUARVEL_DATABASE names no database, for example Host=127.0.0.1;Username=postgres;Database=quarvel");
            return 2;
        }
        using var folder = new ServerFolder();
        // On a busy machine the others may not hear a new one in time, and it gives up; an operator's system starts it again.
        async Task<ServerProcess> Start(int place)
        {
            for (var tries = 1; ; tries++)
            {
                // Places 0, 1 and 2 give the numbers 20, 21 and 22; a new server takes the number
                // of the one it replaces.
                var server = new ServerProcess(new(folder.Path, Speed, Database: database, Number: FirstNumber + place));
                // WhenAny keeps a failed start from throwing here. After the fifth try the server
                // is returned even if it isn't ready, and Play passes it over.
                if (await Task.WhenAny(server.Ready) is { IsCompletedSuccessfully: true } || tries == MostTries)
                    return server;
                server.Dispose();
            }
        }

        var servers = await Task.WhenAll(Enumerable.Range(0, Servers).Select(Start));

        using var end = new CancellationTokenSource();
        Guest[] guests = [.. Enumerable.Range(0, Witnesses).Select(_ => new Guest(new Witness())), .. Enumerable.Range(0, Couples).Select(_ => new Guest(new Couple()))];
        int LostBattles() => guests.Sum(guest => guest.Life is Couple couple ? couple.LostBattles : 0);
        var playing = Task.WhenAll(guests.Select(guest => guest.Play(servers, end.Token)));
        var pauses = new List<double>();
        for (var kill = 0; kill < kills; kill++)
        {
            await Task.Delay(TimeSpan.FromSeconds(seconds));
            var victim = kill % Servers;
            // Listed before the kill, since Place changes as soon as a guest draws another server.
            var thrown = guests.Where(guest => guest.Place == victim).ToList();
            var (before, lost) = (guests.Sum(guest => guest.Life.Answered), LostBattles());
            servers[victim].Kill();
            var waits = await Task.WhenAll(thrown.Select(guest => guest.NextDeed()));
            pauses.AddRange(waits);
            // The middle one of the sorted waits is shown: of 1, 2, 4 and 9 s, index 4 / 2 = 2
            // gives 4.0 s. If nobody was on the server, both figures are 0.0.
            Console.WriteLine($"A server dies after {before} changes. Its {thrown.Count} players go on after {waits.Order().ElementAtOrDefault(waits.Length / 2):0.0} s, the last one after {waits.DefaultIfEmpty().Max():0.0} s; {LostBattles() - lost} battles are lost");
            servers[victim].Dispose();
            servers[victim] = await Start(victim);
        }
        await Task.Delay(TimeSpan.FromSeconds(seconds));

        // Now all of them at once; the next one must know everything.
        await end.CancelAsync();
        // Live doesn't get the token, so it is the loss of its server that ends it; Play then sees
        // the cancelled token and leaves its loop.
        foreach (var server in servers)
            server.Dispose();
        await playing;
        using var last = await Start(0);
        foreach (var guest in guests)
            await guest.Life.CheckAll(last.Lobby);

        var lives = guests.Select(guest => guest.Life).ToList();
        Console.WriteLine($"\n| servers killed | {kills}, and at the end all {Servers} |\n| a player of a killed one goes on after | {pauses.Order().ElementAtOrDefault(pauses.Count / 2):0.0} s, at most {pauses.DefaultIfEmpty().Max():0.0} s |\n{Kills.Describe(lives)}");
        return lives.Sum(life => life.Faults) == 0 ? 0 : 1;
    }

    /// Whoever loses his server looks for another one.
    private sealed class Guest(ILife life)
    {
        private static readonly TimeSpan Pause = TimeSpan.FromSeconds(0.2);

        public ILife Life => life;
        public int Place { get; private set; }

        public async Task Play(ServerProcess[] servers, CancellationToken end)
        {
            while (!end.IsCancellationRequested)
            {
                Place = Random.Shared.Next(servers.Length);
                if (servers[Place] is { Ready.IsCompletedSuccessfully: true } server)
                    await life.Live(server.Lobby);
                // Not given `end`, whose cancellation would throw here and fail the task that Run
                // awaits.
                await Task.Delay(Pause, CancellationToken.None);
            }
        }

        /// Seconds until something is answered again.
        public async Task<double> NextDeed()
        {
            var (clock, before) = (Stopwatch.StartNew(), life.Answered);
            // Gives up after 60 seconds, so a player who never comes back shows as a wait of 60
            // and doesn't stop the run.
            while (life.Answered == before && clock.Elapsed.TotalSeconds < 60)
                await Task.Delay(10);
            return clock.Elapsed.TotalSeconds;
        }
    }
}
