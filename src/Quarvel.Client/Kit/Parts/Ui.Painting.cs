using System.Collections;

namespace Quarvel.Client.Kit;

public static partial class Ui
{
    private const float LongestPainting = 10;

    private static readonly PerRun<int> LastHidden = new(() => -2);

    /// Something on the screen hides until it is painted.
    internal static bool IsAnythingHidden => Time.FrameCount - LastHidden.Value <= 1;

    /// Nobody sees a page or a popup being put together: it comes when all that is seen of it first is painted, at the latest after some seconds.
    /// `hiddenToo`: Also pictures that show up later.
    /// `behind`: Comes at the same time.
    public static IEnumerator HideUntilPainted(this SceneObject thing, bool hiddenToo = false, Graphic? behind = null)
    {
        var group = thing.GetOrAdd<CanvasGroup>();
        try
        {
            for (var begun = Time.UnscaledNow; !(thing.IsPainted(hiddenToo) & behind?.IsPainted != false) && Time.UnscaledNow - begun < LongestPainting;)
            {
                group.Alpha = 0;
                LastHidden.Value = Time.FrameCount;
                WaitingFlames.Tend();
                yield return null;
            }
        }
        finally
        {
            // Also when it is switched off meanwhile.
            group.Alpha = 1;
        }
    }

    /// What may be seen again soon keeps its pictures.
    internal static void KeepPainted(this SceneObject thing, bool hiddenToo = false)
    {
        foreach (var part in thing.GetAllInChildren<Graphic>(hiddenToo)) _ = part.IsPainted;
    }

    /// Whether all that one sees of it first is painted; what isn't is on its way from now on.
    internal static bool IsPainted(this SceneObject thing, bool hiddenToo = false)
    {
        var canvas = thing.GetInParents<Canvas>();
        // Each is asked.
        return thing.GetAllInChildren<Graphic>(hiddenToo).Count(part => canvas?.Shows(part.RectTransform) != false && !part.IsPainted) == 0;
    }
}
