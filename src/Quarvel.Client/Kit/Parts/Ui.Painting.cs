using System.Collections;

namespace Quarvel.Client.Kit;

public static partial class Ui
{
    /// A text without its board, or a button without its plate, looks broken: the thing is not seen before its pictures are there, but comes without them after `longest` seconds.
    /// `hiddenToo`: Also pictures that show up later.
    public static IEnumerator HideUntilPainted(this SceneObject thing, float longest = 0.6f, bool hiddenToo = false)
    {
        var group = thing.GetOrAdd<CanvasGroup>();
        try
        {
            for (var begun = Time.UnscaledNow; !IsPainted() && Time.UnscaledNow - begun < longest;)
            {
                group.Alpha = 0;
                yield return null;
            }
        }
        finally
        {
            // Also when it is switched off meanwhile.
            group.Alpha = 1;
        }

        // Each is asked, so that all are on their way.
        bool IsPainted() => thing.GetAllInChildren<Image>(hiddenToo).Count(picture => !picture.IsPainted) == 0;
    }
}
