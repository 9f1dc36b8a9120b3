using System.Collections;

namespace Quarvel.Client.Kit;

public static partial class Ui
{
    private const float LongestPainting = 10;

    /// Nobody sees a page or a popup being put together: it comes when all that is seen of it first is painted, at the latest after some seconds.
    /// `hiddenToo`: Also pictures that show up later.
    public static IEnumerator HideUntilPainted(this SceneObject thing, bool hiddenToo = false)
    {
        var group = thing.GetOrAdd<CanvasGroup>();
        try
        {
            for (var begun = Time.UnscaledNow; !IsPainted() && Time.UnscaledNow - begun < LongestPainting;)
            {
                group.Alpha = 0;
                WaitingFlames.Tend();
                yield return null;
            }
        }
        finally
        {
            // Also when it is switched off meanwhile.
            group.Alpha = 1;
        }

        // Each is asked, so that all are on their way.
        bool IsPainted()
        {
            var canvas = thing.GetInParents<Canvas>();
            return thing.GetAllInChildren<Graphic>(hiddenToo).Count(part => canvas?.Shows(part.RectTransform) != false && !part.IsPainted) == 0;
        }
    }
}
