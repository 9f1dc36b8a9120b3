using Quarvel.Client.Kit;

namespace Quarvel.Client.Battle;

internal static class HudParts
{
    /// Only the camera of the controls sees it.
    public const int HudLayer = 5;

    public static readonly TextStyle OverStreet = Letters.OverPictures with { Size = 26, SmallestSize = 12, Wraps = false };
}
