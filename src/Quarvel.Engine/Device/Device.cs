namespace Quarvel.Engine;

/// <summary>What the game runs on.</summary>
public static class Device
{
    /// <summary>Frames a second that the game doesn't pass, however fast the screen is.</summary>
    public static int FrameRate { get; set; } = 60;

    /// <summary>Seconds that the last frame worked before it was shown, without the wait for the screen.</summary>
    public static double WorkTime { get; internal set; }

    internal static bool IsQuitting { get; private set; }

    /// <summary>Closes the window after this frame.</summary>
    public static void Quit() => IsQuitting = true;
}
