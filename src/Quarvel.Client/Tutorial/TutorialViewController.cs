namespace Quarvel.Client.Tutorial;

/// Shows the new player's lessons.
public static class TutorialViewController
{
    private static readonly PerRun<bool> Skipped = new(() => true);

    /// New players go straight to real battles, as long as there are no lessons.
    public static ref bool skipTut => ref Skipped.Value;

    public static bool IsSkipTut() => skipTut;
}
