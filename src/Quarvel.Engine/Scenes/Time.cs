namespace Quarvel.Engine;

public static class Time
{
    /// <summary>A stall, such as a dragged window, counts as one long frame and not as a leap.</summary>
    public const float LongestFrame = 0.1f;

    public const float FixedStep = 0.02f;

    /// <summary>Sums of frame times come out this close to what they should be.</summary>
    internal const double Grain = 1e-4;

    /// <summary>How fast the game's clock runs; 0 stops it.</summary>
    public static float Scale { get; set; } = 1;

    /// <summary>How fast the whole program runs, the game's clock and the real one: for tests that have no time.</summary>
    public static float Speed { get; set; } = 1;

    /// <summary>Seconds since the last frame on the game's clock.</summary>
    public static float Delta { get; private set; }

    public static float UnscaledDelta { get; private set; }
    public static double Now { get; private set; }
    public static double UnscaledNow { get; private set; }
    public static int FrameCount { get; private set; }

    internal static void Advance(float seconds)
    {
        UnscaledDelta = Math.Clamp(seconds, 0, LongestFrame) * Speed;
        Delta = UnscaledDelta * Scale;
        UnscaledNow += UnscaledDelta;
        Now += Delta;
        FrameCount++;
    }

    internal static void Reset() => (Scale, Speed, Delta, UnscaledDelta, Now, UnscaledNow, FrameCount) = (1, 1, 0, 0, 0, 0, 0);
}
