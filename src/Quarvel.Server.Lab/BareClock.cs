using System.Diagnostics;

namespace Quarvel.Server.Lab;

/// A thread that only sleeps, ten milliseconds at a time. As often as it wakes late, the machine is to blame and not the server.
internal sealed class BareClock : IDisposable
{
    private const int Step = 10;

    private volatile bool isClosing;

    public BareClock() => new Thread(Run) { IsBackground = true }.Start();

    public TickCount Ticks { get; } = new();

    public void Dispose() => isClosing = true;

    private void Run()
    {
        while (!isClosing)
        {
            var begin = Stopwatch.GetTimestamp();
            Thread.Sleep(Step);
            Ticks.Add(Stopwatch.GetElapsedTime(begin).TotalMilliseconds - Step);
        }
    }
}
