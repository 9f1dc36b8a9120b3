/*
 * Puts the header and the top of the list at their configured places through the base class's Put
 * and Cut.
 */
using System.Numerics;

namespace Quarvel.Client.Kit;

/// A header with a list below it.
public sealed class SafeScreenCasualMode : SafeScreenAdapter
{
    public RectTransform? header, scrollViewRect;
    public Vector3 headerOriginLocalPosition;
    public Vector2 originTopMargin;

    public override void TryOptimizeHeaderTranform()
    {
        // Without a header the list is left uncut too.
        if (header is null) return;
        Put(header, headerOriginLocalPosition);
        Cut(scrollViewRect, originTopMargin);
    }
}
