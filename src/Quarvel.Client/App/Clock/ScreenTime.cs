namespace Quarvel.Client.App;

/// For how long a scene, a page or a popup was seen, as analytics counts it: also while the game's clock stands still.
public static class ScreenTime
{
    private const int Longest = 999999;
    private const float StoppedFrame = 0.016f;

    /// What the present frame adds.
    public static float Frame => Time.Scale == 0 ? StoppedFrame : Time.Delta;

    public static int WholeSeconds(float passed) => (int)Math.Clamp(passed, 0, Longest);
}
