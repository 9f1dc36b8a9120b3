using System.Net;
using System.Net.Sockets;
using Quarvel.Engine;
using Quarvel.Server;

namespace Quarvel.Desktop;

/// A script has a server of its own, in the game's program: nobody else joins it, and its clock goes as fast as the script's.
internal sealed class ServerInside : IDisposable
{
    private static readonly TimeSpan Second = TimeSpan.FromSeconds(1);

    private readonly CancellationTokenSource closing = new();
    private readonly ScaledClock clock = new(() => Time.Speed, ScaledClock.OrdinaryDay);
    private readonly Task running;
    private CancellationTokenSource failing = new();
    private TimeSpan away;

    /// `isForDevelopers`: It grants gems and packs to whoever asks.
    public ServerInside(bool isForDevelopers) =>
        running = Task.Run(() => Run(new() { Address = Address, Folder = Path.Combine(DataFolder.Path!, "server"), Clock = clock, IsForDevelopers = isForDevelopers, WaitsForPlayers = true }));

    /// Every machine has millions of addresses that only it can reach, except for one system.
    public IPAddress Address { get; } = OperatingSystem.IsMacOS()
        ? IPAddress.Loopback
        : new([127, (byte)(1 + (Environment.ProcessId >> 15) % 250), (byte)(Environment.ProcessId >> 7), (byte)(1 + Environment.ProcessId % 128)]);

    public void Pass(TimeSpan time) => clock.Pass(time);

    /// The server goes down, and comes back after that time with what it had stored.
    public void Fail(TimeSpan time)
    {
        away = time;
        Interlocked.Exchange(ref failing, new()).Cancel();
    }

    public void Dispose()
    {
        closing.Cancel();
        running.Wait();
    }

    private async Task Run(ServerOptions options)
    {
        while (!closing.IsCancellationRequested)
            try
            {
                await Serve(options);
            }
            catch (OperationCanceledException)
            {
            }
            catch (Exception failure)
            {
                Log.Error("The game server can't start: " + failure.Message);
                return;
            }
    }

    private async Task Serve(ServerOptions options)
    {
        await using (var server = await Open(options))
        {
            await server.Ready;
            using var end = CancellationTokenSource.CreateLinkedTokenSource(closing.Token, failing.Token);
            await Task.Delay(Timeout.Infinite, end.Token).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        }
        await Task.Delay(away, closing.Token);
    }

    private async Task<GameServer> Open(ServerOptions options)
    {
        while (true)
            try
            {
                return new GameServer(options);
            }
            catch (SocketException)
            {
                await Task.Delay(Second, closing.Token);
            }
    }
}
