namespace Quarvel.Engine;

/// What a routine can wait for with `yield return`. It can also yield null for the next frame, the steps of another routine, or a `Routine` that runs already.
public sealed class Wait
{
    private readonly Func<bool>? _condition;
    private readonly double _amount;
    private readonly Clock _clock;

    private enum Clock { Frames, Game, Real }

    private Wait(Clock clock, double amount) => (_clock, _amount) = (clock, amount);
    private Wait(Func<bool> condition) => _condition = condition;

    /// After this frame is drawn.
    public static Wait EndOfFrame { get; } = new(Clock.Frames, 0);

    public static Wait Frames(int count) => new(Clock.Frames, Math.Max(1, count));

    /// Game time: it stands still while the clock does.
    public static Wait Seconds(float seconds) => new(Clock.Game, seconds);

    public static Wait RealSeconds(float seconds) => new(Clock.Real, seconds);

    /// Asked once a frame, from the next one on.
    public static Wait Until(Func<bool> condition) => new(condition);

    public static Wait While(Func<bool> condition) => new(() => !condition());

    internal double Begin() => _condition is null ? Now + _amount : 0;

    internal bool IsOver(double due) => _condition?.Invoke() ?? Now >= due - Time.Grain;

    private double Now => _clock switch { Clock.Game => Time.Now, Clock.Real => Time.UnscaledNow, _ => Time.FrameCount };
}
