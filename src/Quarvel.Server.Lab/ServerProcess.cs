using System.Diagnostics;
using System.Diagnostics.Metrics;
using System.Globalization;
using System.Net;
using Microsoft.Extensions.Logging;
using Microsoft.Extensions.Logging.Console;

namespace Quarvel.Server.Lab;

/// A server in a process of its own, so that it can be measured and killed. The next one in the same folder has its accounts.
internal sealed class ServerProcess : IDisposable
{
    public const string Role = "server";

    private readonly Process process;
    private readonly TaskCompletionSource<int[]> ports = new(TaskCreationOptions.RunContinuationsAsynchronously);

    public ServerProcess(string folder)
    {
        process = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, [Role, folder]) { RedirectStandardOutput = true, RedirectStandardInput = true })!;
        _ = Listen();
    }

    public Task Ready => ports.Task;
    public IPEndPoint Lobby => new(IPAddress.Loopback, ports.Task.Result[0]);
    public IPEndPoint Battles => new(IPAddress.Loopback, ports.Task.Result[1]);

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

    public void Forget() => Ticks = new();

    public void Kill() => process.Kill();

    public void Dispose()
    {
        process.Kill();
        process.WaitForExit();
        process.Dispose();
    }

    /// The other side: a server until the lab ends.
    public static async Task<int> Serve(string folder)
    {
        var ticks = new TickCount();
        using var ears = new MeterListener { InstrumentPublished = (instrument, ears) => { if (instrument.Meter.Name == "Quarvel.Server") ears.EnableMeasurementEvents(instrument); } };
        ears.SetMeasurementEventCallback<double>((_, late, _, _) => ticks.Add(late));
        ears.Start();

        await using var server = new GameServer(new()
        {
            Folder = folder,
            TcpPort = 0,
            UdpPort = 0,
            // Orleans complains when the machine is busy, which it shall be.
            Log = log => log.AddSimpleConsole(line => line.SingleLine = true).SetMinimumLevel(LogLevel.Warning).AddFilter<ConsoleLoggerProvider>("Orleans", LogLevel.Error),
        });
        await server.Ready;
        Console.WriteLine($"ports {server.TcpPort} {server.UdpPort}");
        var end = Task.Run(Console.In.ReadToEnd);
        while (await Task.WhenAny(end, Task.Delay(1000)) != end)
            Console.WriteLine("ticks " + Interlocked.Exchange(ref ticks, new()));
        return 0;
    }

    private async Task Listen()
    {
        while (await process.StandardOutput.ReadLineAsync() is { } line)
            switch (line.Split(' '))
            {
                case ["ports", .. var numbers]: ports.SetResult([.. numbers.Select(int.Parse)]); break;
                case ["ticks", var all, var late, var worst]:
                    Ticks.Add(int.Parse(all), int.Parse(late), double.Parse(worst, CultureInfo.InvariantCulture));
                    break;
                default:
                    if (++Complaints <= 10)
                        Console.WriteLine("  server: " + line);
                    break;
            }
        ports.TrySetException(new IOException("The server died"));
        _ = ports.Task.Exception;
    }
}
