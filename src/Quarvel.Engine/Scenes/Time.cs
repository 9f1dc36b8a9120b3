namespace Quarvel.Engine;

public static class Time
{
    /// A stall, such as a dragged window, counts as one long frame and not as a leap.
    public const float LongestFrame = 0.1f;

    public const float FixedStep = 0.02f;

    /// Sums of frame times come out this close to what they should be.
    internal const double Grain = 1e-4;

    private static readonly PerRun<Clock> Own = new(() => new());

    /// How fast the game's clock runs; 0 stops it.
    public static ref float Scale => ref Own.Value.Scale;

    /// How fast the whole program runs, the game's clock and the real one: for tests that have no time.
    public static ref float Speed => ref Own.Value.Speed;

    /// Seconds since the last frame on the game's clock.
    public static float Delta => Own.Value.Delta;

    public static float UnscaledDelta => Own.Value.UnscaledDelta;
    public static double Now => Own.Value.Now;
    public static double UnscaledNow => Own.Value.UnscaledNow;
    public static int FrameCount => Own.Value.FrameCount;

    /// Seconds since the first frame, with all stalls.
    public static double Passed => Own.Value.Passed;

    internal static void Advance(float seconds)
    {
        var clock = Own.Value;
        clock.Passed += seconds * clock.Speed;
        clock.UnscaledDelta = Math.Clamp(seconds, 0, LongestFrame) * clock.Speed;
        clock.Delta = clock.UnscaledDelta * clock.Scale;
        clock.UnscaledNow += clock.UnscaledDelta;
        clock.Now += clock.Delta;
        clock.FrameCount++;
    }

    private sealed class Clock
    {
        public float Scale = 1, Speed = 1, Delta, UnscaledDelta;
        public double Now, UnscaledNow, Passed;
        public int FrameCount;
    }
}
