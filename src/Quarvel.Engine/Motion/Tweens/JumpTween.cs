/*
 * Moves a transform straight to a point while lifting it along Y in equal arcs.
 */
using System.Numerics;

namespace Quarvel.Engine;

internal sealed class JumpTween(Transform on, bool isLocal, Vector3 to, float height, int jumps, float seconds) : Tween(on, seconds, Ease.Linear)
{
    private Vector3 _from;

    private protected override void Begin() => _from = isLocal ? on.LocalPosition : on.Position;

    private protected override void Place(float seconds)
    {
        var way = Curved(Seconds > 0 ? seconds / Seconds : 1);
        var hop = way * Math.Max(1, jumps) % 1;
        // The lift is 0 at both ends of a hop: with 2 jumps, way 0.25 gives hop 0.5 and the full
        // height.
        var place = _from + (to - _from) * way + new Vector3(0, 4 * height * hop * (1 - hop), 0);
        if (isLocal) on.LocalPosition = place;
        else on.Position = place;
    }
}
