using System.Collections;

namespace Quarvel.Client.Battle;

/// Passes while the battle runs, and stands still with it.
public static class BattleTime
{
    public static float Delta => Contexts.sharedInstance.game.isPausedGame ? 0 : Time.Delta;

    /// It ends while the battle runs, never behind a pause.
    public static IEnumerator Wait(float seconds)
    {
        do yield return null;
        while (Contexts.sharedInstance.game.isPausedGame || (seconds -= Time.Delta) > 0);
    }
}
