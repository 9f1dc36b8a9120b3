using System.Collections.Concurrent;
using System.Diagnostics.Metrics;
using Microsoft.Extensions.Logging;

namespace Quarvel.Server;

/// Ticks all battles of this process five times a second: every hundredth of a second a twentieth of them, side by side.
/// It has threads of its own, so that no battle waits for the requests of a full lobby. No call to a grain may begin on them:
/// Orleans makes what it needs where it begins and keeps it for the next one where it ends, so that would pile up for ever.
internal sealed class BattleClock : IDisposable
{
    private const int Groups = 20, StepMilliseconds = 10, BattlesForThread = 20;

    /// After a longer gap, as when a laptop slept, battles go on from now instead of racing.
    private const int LongestGap = 1000;

    /// How many milliseconds after its time each tick was done.
    private static readonly Histogram<double> Delay = new Meter("Quarvel.Server").CreateHistogram<double>("battle.tick.delay", "ms");

    private readonly List<Entry>[] groups = [.. Enumerable.Range(0, Groups).Select(_ => new List<Entry>())];
    private readonly ServerOptions options;
    private readonly ILogger<BattleClock> log;
    private readonly Thread thread;
    private readonly BlockingCollection<Entry> due = [];
    private int next, running, workers;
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
        if (Interlocked.Increment(ref running) > Volatile.Read(ref workers) * BattlesForThread && workers < Environment.ProcessorCount)
        {
            Interlocked.Increment(ref workers);
            new Thread(Work) { IsBackground = true, Name = "Battles" }.Start();
        }
    }

    public void Dispose()
    {
        isClosing = true;
        thread.Join();
        due.CompleteAdding();
    }

    private void Work()
    {
        foreach (var entry in due.GetConsumingEnumerable())
            entry.Tick();
    }

    private void Run()
    {
        var now = options.Milliseconds;
        for (var step = 0; !isClosing; step = (step + 1) % Groups)
        {
            var group = groups[step];
            lock (group)
            {
                Interlocked.Add(ref running, -group.RemoveAll(entry => entry.Battle.IsOver));
                foreach (var entry in group)
                    if (entry.IsFree(now))
                        due.Add(entry);
            }
            now += StepMilliseconds;
            var wait = now - options.Milliseconds;
            if (wait > 0)
                Thread.Sleep((int)wait);
            else if (wait < -LongestGap)
                now = options.Milliseconds;
        }
    }

    private sealed class Entry(Battle battle, ServerOptions options, ILogger log)
    {
        private volatile bool isTicking;
        private long due;

        public Battle Battle => battle;

        /// One thread at a time; a tick that takes so long has delayed the next one anyway.
        public bool IsFree(long now)
        {
            if (isTicking)
                return false;
            due = now;
            return isTicking = true;
        }

        public void Tick()
        {
            try
            {
                battle.Tick();
            }
            catch (Exception e)
            {
                log.LogError(e, "A battle breaks off");
                battle.BreakOff();
            }
            finally
            {
                Delay.Record(options.Milliseconds - due);
                isTicking = false;
            }
        }
    }
}
