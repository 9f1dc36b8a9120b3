namespace Quarvel.Engine;

/// Calls that come later. Dispose of what they return, or of the bag that holds it, and they don't.
public static class Timers
{
    private static readonly PerRun<List<Timer>> Own = new(() => []);

    private static List<Timer> Running => Own.Value;

    /// With 0 the call comes as soon as timers run again: in this frame, when its updates are not over yet.
    public static IDisposable AfterFrames(int frames, Action call) => Start(new(call) { Frames = frames });

    /// Game time: it stands still while the clock does.
    public static IDisposable AfterSeconds(float seconds, Action call) => Start(new(call) { Seconds = seconds });

    public static IDisposable AfterRealSeconds(float seconds, Action call) => Start(new(call) { Seconds = seconds, IsReal = true });

    public static IDisposable EveryFrames(int frames, Action call) => Start(new(call) { Frames = Math.Max(1, frames), Repeats = true });
    public static IDisposable EverySeconds(float seconds, Action call) => Start(new(call) { Seconds = seconds, Repeats = true });

    internal static void Run()
    {
        var count = Running.Count;
        for (var i = 0; i < count; i++) Running[i].Step();
        Running.RemoveAll(t => t.IsOver);
    }

    private static Timer Start(Timer timer)
    {
        timer.Rewind();
        Running.Add(timer);
        return timer;
    }

    private sealed class Timer(Action call) : IDisposable
    {
        private double _due;

        public int? Frames { get; init; }
        public float Seconds { get; init; }
        public bool IsReal { get; init; }
        public bool Repeats { get; init; }
        public bool IsOver { get; private set; }

        private double Now => IsReal ? Time.UnscaledNow : Time.Now;

        public void Rewind() => _due = Frames ?? Now + Seconds;

        public void Step()
        {
            if (IsOver || (Frames is null ? Now < _due - Time.Grain : _due-- > 0)) return;
            IsOver = !Repeats;
            // A late frame does not shift the beat, but beats that were missed are not made up for.
            _due = Frames is { } frames ? frames - 1 : Math.Max(_due + Seconds, Now);
            try { call(); }
            catch (Exception failure) { Log.Error("A timer's call", failure); }
        }

        public void Dispose() => IsOver = true;
    }
}
