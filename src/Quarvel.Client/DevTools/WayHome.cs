/*
 * Presses its way back to the lobby as a player would: it looks about, presses the first button
 * that leads on, waits and looks again, until the home page stays free or its patience runs out.
 */
using System.Collections;
using Quarvel.Client.Lobby;

namespace Quarvel.Client.DevTools;

/// Leads a script home from wherever it is: presses what leads on, opens what was won and closes what lies over the page.
internal static class WayHome
{
    private const float Patience = 90, Pause = 0.8f;

    private static readonly ScriptTarget Home = new("BattleButton", false), Middle = new(new System.Numerics.Vector2(0.5f, 0.5f));

    /// <summary>
    /// The order is the priority: the first name found on the screen is pressed, so `OnwardButton`
    /// goes before `CloseButton`.
    /// </summary>
    private static readonly ScriptTarget[] Onward = [.. new[] { "OnwardButton", "OpenPackButton", "TakeHomeButton", "TakeButton", "CollectButton", "ContinueButton", "SkipOfferLeave", "HomeOfferLeave", "CloseButton", "ConfirmButton", "NeutralButton", "Home" }.Select(name => new ScriptTarget(name, false))];

    public static IEnumerator Go(ScriptLine line)
    {
        line.End();
        var end = Engine.Time.UnscaledNow + Patience;
        // Home must be free twice in a row, 0.8 seconds apart, so that a popup arriving late is
        // still caught.
        for (var calm = 0; calm < 2;)
        {
            if (Engine.Time.UnscaledNow > end) throw new ScriptFailure("nothing leads home");
            calm = Home.Place(out _) is null || GameLoop.Find<BattleTab>() is { IsLeading: true } ? 0 : calm + 1;
            // With none of the buttons there, a press in the middle of the screen has to do.
            if (calm == 0 && (Onward.Select(button => button.Place(out _)).FirstOrDefault(place => place is not null) ?? Middle.Place(out _)) is { } place)
            {
                // Down and up fall in different frames, so that the press is seen before its
                // release.
                Pointer.Feed(place, true);
                yield return null;
                Pointer.Feed(place, false);
            }
            yield return Wait.RealSeconds(Pause);
        }
    }
}
