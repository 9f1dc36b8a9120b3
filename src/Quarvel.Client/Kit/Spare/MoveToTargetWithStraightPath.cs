/*
 * Gives the base class its flight as a single MoveTo tween.
 */
using System.Numerics;

namespace Quarvel.Client.Kit;

public sealed class MoveToTargetWithStraightPath : MoveToTargetBlock
{
    protected override Tween Fly(Vector3 target, float duration) => Transform.MoveTo(target, duration);
}
