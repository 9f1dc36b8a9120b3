using System.Net;
using System.Net.Sockets;
using Quarvel.Engine;
using Quarvel.Server;

namespace Quarvel.Desktop;

/// The game server in this program. When another game on this machine has one already, both use that, until it goes.
internal sealed class ServerInside : IDisposable
{
    private static readonly TimeSpan Second = TimeSpan.FromSeconds(1), Pause = TimeSpan.FromSeconds(3);

    private readonly CancellationTokenSource closing = new();
    private readonly TaskCompletionSource begun = new(TaskCreationOptions.RunContinuationsAsynchronously);
    private readonly ScaledClock clock = new(() => Time.Speed);
    private readonly Task running;
    private CancellationTokenSource failing = new();
    private TimeSpan away;

    /// Starts beside the game, which doesn't wait for it, when `Begin` is called.
    /// `isAlone`: Nobody else is to join: a script plays.
    /// `isForDevelopers`: It grants gems and packs to whoever asks.
    public ServerInside(bool isAlone, bool isForDevelopers)
    {
        // The accounts belong to the address and not to a player's own folder: two games share them.
        var folder = Path.Combine(isAlone ? DataFolder.Path! : DataFolder.Default, "server");
        Address = isAlone ? OwnAddress : IPAddress.Loopback;
        running = Task.Run(() => Run(new() { Address = Address, Folder = folder, Clock = isAlone ? clock : TimeProvider.System, IsForDevelopers = isForDevelopers, After = begun.Task }));
    }

    public IPAddress Address { get; }

    /// Every machine has millions of addresses that only it can reach, except for one system.
    private static IPAddress OwnAddress
    {
        get
        {
            var process = Environment.ProcessId;
            return OperatingSystem.IsMacOS() ? IPAddress.Loopback : new([127, (byte)(1 + (process >> 15) % 250), (byte)(process >> 7), (byte)(1 + process % 128)]);
        }
    }

    /// Before there is something to see, the game needs the processor for itself.
    public void Begin() => begun.TrySetResult();

    /// Only for a server that nobody else has joined.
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
        Begin();
        running.Wait();
    }

    /// What keeps it from starting may pass, as when another program holds the accounts' file.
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
                await Task.Delay(Pause, closing.Token).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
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
