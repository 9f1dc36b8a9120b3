using System.Diagnostics.Metrics;
using Microsoft.Extensions.Logging;

namespace Quarvel.Server;

/// Ticks all battles of this process five times a second: every hundredth of a second a twentieth of them, side by side.
internal sealed class BattleClock : IDisposable
{
    private const int Groups = 20, StepMilliseconds = 10;

    /// After a longer gap, as when a laptop slept, battles go on from now instead of racing.
    private const int LongestGap = 1000;

    /// How many milliseconds after its time each tick was done.
    private static readonly Histogram<double> Delay = new Meter("Quarvel.Server").CreateHistogram<double>("battle.tick.delay", "ms");

    private readonly List<Entry>[] groups = [.. Enumerable.Range(0, Groups).Select(_ => new List<Entry>())];
    private readonly ServerOptions options;
    private readonly ILogger<BattleClock> log;
    private readonly Thread thread;
    private int next;
    private volatile bool isClosing;

    public BattleClock(ServerOptions options, ILogger<BattleClock> log)
    {
        (this.options, this.log) = (options, log);
        thread = new Thread(Run) { IsBackground = true, Name = "Battles", Priority = ThreadPriority.AboveNormal };
        thread.Start();
    }

    public void Add(Battle battle)
    {
        var group = groups[(uint)Interlocked.Increment(ref next) % Groups];
        lock (group)
            group.Add(new(battle, options, log));
    }

    public void Dispose()
    {
        isClosing = true;
        thread.Join();
    }

    private void Run()
    {
        var due = options.Milliseconds;
        for (var step = 0; !isClosing; step = (step + 1) % Groups)
        {
            var group = groups[step];
            lock (group)
            {
                group.RemoveAll(entry => entry.Battle.IsOver);
                foreach (var entry in group)
                    entry.TickSoon(due);
            }
            due += StepMilliseconds;
            var wait = due - options.Milliseconds;
            if (wait > 0)
                Thread.Sleep((int)wait);
            else if (wait < -LongestGap)
                due = options.Milliseconds;
        }
    }

    private sealed class Entry(Battle battle, ServerOptions options, ILogger log) : IThreadPoolWorkItem
    {
        private int isTicking;
        private long due;

        public Battle Battle => battle;

        public void TickSoon(long due)
        {
            // One thread at a time; a tick that takes so long has delayed the next one anyway.
            if (Interlocked.Exchange(ref isTicking, 1) != 0)
                return;
            this.due = due;
            ThreadPool.UnsafeQueueUserWorkItem(this, false);
        }

        void IThreadPoolWorkItem.Execute()
        {
            try
            {
                battle.Tick();
            }
            catch (Exception e)
            {
                log.LogError(e, "A battle stumbles");
            }
            finally
            {
                Delay.Record(options.Milliseconds - due);
                Volatile.Write(ref isTicking, 0);
            }
        }
    }
}
