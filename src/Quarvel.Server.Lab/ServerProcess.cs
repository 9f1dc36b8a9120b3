using System.Diagnostics;
using System.Diagnostics.Metrics;
using System.Globalization;
using System.Net;
using System.Text.Json;
using Microsoft.Extensions.Logging;
using Microsoft.Extensions.Logging.Console;

namespace Quarvel.Server.Lab;

/// A server in a process of its own, so that it can be measured and killed. The next one in the same folder has its accounts.
internal sealed class ServerProcess : IDisposable
{
    public const string Role = "server";

    private readonly Process process;
    private readonly Setup setup;
    private readonly TaskCompletionSource<int[]> ports = new(TaskCreationOptions.RunContinuationsAsynchronously);

    public ServerProcess(Setup setup)
    {
        process = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, [Role, JsonSerializer.Serialize(setup)]) { RedirectStandardOutput = true, RedirectStandardInput = true })!;
        (this.setup, _) = (setup, Listen());
    }

    /// `Speed` is that of its battles, `Days` is by how many its calendar is ahead. Those of one `Database` play together, each with a `Number` of its own.
    internal sealed record Setup(string Folder, double Speed = 1, int Days = 0, string? Database = null, int Number = 0);

    public Task Ready => ports.Task;
    public IPEndPoint Lobby => new(Address(setup), ports.Task.Result[0]);
    public IPEndPoint Battles => new(Address(setup), ports.Task.Result[1]);

    /// What it has told of its ticks since the last `Forget`.
    public TickCount Ticks { get; private set; } = new();

    /// Warnings and worse.
    public int Complaints { get; private set; }

    public bool IsAlive => !process.HasExited;

    public TimeSpan ProcessorTime
    {
        get
        {
            process.Refresh();
            return process.TotalProcessorTime;
        }
    }

    public long Memory
    {
        get
        {
            process.Refresh();
            return process.WorkingSet64;
        }
    }

    /// What its objects took after the last collection.
    public long Heap { get; private set; }

    public void Forget() => Ticks = new();

    public void Kill() => process.Kill();

    /// The calendar leaps.
    public void Pass(int days) => process.StandardInput.WriteLine(days);

    public void Dispose()
    {
        process.Kill();
        process.WaitForExit();
        process.Dispose();
    }

    /// The other side: a server until the lab ends.
    public static async Task<int> Serve(string description)
    {
        var setup = JsonSerializer.Deserialize<Setup>(description)!;
        var clock = new ScaledClock(() => setup.Speed);
        clock.Pass(TimeSpan.FromDays(setup.Days));
        var ticks = new TickCount();
        using var ears = new MeterListener { InstrumentPublished = (instrument, ears) => { if (instrument.Meter.Name == "Quarvel.Server") ears.EnableMeasurementEvents(instrument); } };
        ears.SetMeasurementEventCallback<double>((_, late, _, _) => ticks.Add(late));
        ears.Start();

        await using var server = new GameServer(new()
        {
            Folder = setup.Folder,
            Address = Address(setup),
            TcpPort = 0,
            // Players learn only the address of the server that has their battle.
            UdpPort = setup.Database is null ? 0 : Link.BattlePort,
            Database = setup.Database,
            Cluster = new(IPAddress.Loopback, 11300 + setup.Number),
            Clock = clock,
            // Players give up, so that a battle doesn't take minutes.
            IsForDevelopers = true,
            // Orleans complains when the machine is busy, which it shall be.
            Log = log => log.AddSimpleConsole(line => line.SingleLine = true).SetMinimumLevel(LogLevel.Warning).AddFilter<ConsoleLoggerProvider>("Orleans", LogLevel.Error),
        });
        await server.Ready;
        Console.WriteLine($"ports {server.TcpPort} {server.UdpPort}");
        var end = Task.Run(() =>
        {
            while (Console.ReadLine() is { } days)
                clock.Pass(TimeSpan.FromDays(int.Parse(days, CultureInfo.InvariantCulture)));
        });
        while (await Task.WhenAny(end, Task.Delay(1000)) != end)
            Console.WriteLine($"ticks {Interlocked.Exchange(ref ticks, new())}\nheap {GC.GetGCMemoryInfo().HeapSizeBytes}");
        return 0;
    }

    private static IPAddress Address(Setup setup) => new([127, 0, 0, (byte)(1 + setup.Number)]);

    private async Task Listen()
    {
        while (await process.StandardOutput.ReadLineAsync() is { } line)
            switch (line.Split(' '))
            {
                case ["ports", .. var numbers]: ports.SetResult([.. numbers.Select(int.Parse)]); break;
                case ["ticks", var all, var late, var worst]:
                    Ticks.Add(int.Parse(all), int.Parse(late), double.Parse(worst, CultureInfo.InvariantCulture));
                    break;
                case ["heap", var bytes]: Heap = long.Parse(bytes, CultureInfo.InvariantCulture); break;
                default:
                    if (++Complaints <= 10)
                        Console.WriteLine("  server: " + (line.Length > 300 ? line[..300] : line));
                    break;
            }
        ports.TrySetException(new IOException("The server died"));
        _ = ports.Task.Exception;
    }
}
