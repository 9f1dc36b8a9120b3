namespace Quarvel.Engine;

/// The order of everything in a frame, with or without a window.
public static class GameLoop
{
    private static readonly PerRun<float> FixedTime = new(() => 0);

    /// Draws the frame; absent without a window.
    public static Action? Draw { get; set; }

    public static void Frame(float seconds)
    {
        Time.Advance(seconds);
        Frames.StartNewborn();

        Keys.Run();
        Canvas.Prepare();
        Pointer.Run();

        for (FixedTime.Value += Time.Delta; FixedTime.Value >= Time.FixedStep; FixedTime.Value -= Time.FixedStep) Frames.RunFixed();
        Frames.RunFrame();
        Resources.Run();
        Routine.RunFrame();
        Timers.Run();
        Tweens.Run();
        Frames.RunLate();

        Canvas.Prepare();
        GlyphAtlas.Tidy();
        Draw?.Invoke();

        Routine.RunEndOfFrame();
        Doomed.Go();
        Scenes.SwapIfAsked();
        Preferences.SaveInTime();
    }

    public static void Pause(bool paused)
    {
        Frames.Pause(paused);
        Preferences.Save();
    }

    public static void Quit()
    {
        Frames.Quit();
        Preferences.Save();
        Scribe.Finish();
    }

    /// The first running component of that class or interface.
    public static T? Find<T>() where T : class => Frames.Find<T>();

    /// Ends the game; another one can begin in the same program.
    public static void Reset()
    {
        Scenes.Close();
        Scribe.Finish();
        new Run().Enter();
    }
}
