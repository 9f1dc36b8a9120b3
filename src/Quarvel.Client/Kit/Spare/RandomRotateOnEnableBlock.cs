/*
 * Picks a random turn about Z on each enabling, punches the object by it and leaves it at that
 * angle.
 */
using System.Numerics;

namespace Quarvel.Client.Kit;

/// Falls into place a little askew, another way each time.
public sealed class RandomRotateOnEnableBlock : Component
{
    public float minZRotation = -8, maxZRotation = 8;
    public float punchRotateDuration = 0.3f, elasticity = 1;
    public int vibrato = 10;

    protected override void OnEnabled()
    {
        // With the default range, a random 0.75 gives -8 + 16 * 0.75 = 4.
        var turn = float.Lerp(minZRotation, maxZRotation, Random.Shared.NextSingle());
        Transform.PunchAngles(new Vector3(0, 0, turn), punchRotateDuration, vibrato, elasticity).Named(this).OnComplete(() => Transform.Angle = turn);
    }

    protected override void OnDisabled() => Tweens.Kill(this);
}
