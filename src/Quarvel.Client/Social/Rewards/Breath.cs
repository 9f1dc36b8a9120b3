/*
 * Stretches a figure and lets it sink back while enabled: by default to 0.99 wide and 1.02 high,
 * there and back in 3 seconds.
 */
using System.Numerics;

namespace Quarvel.Client.Social;

/// Whoever is painted still breathes.
internal sealed class Breath : Component
{
    public float seconds = 3, depth = 0.02f;

    protected override void OnEnabled()
    {
        Transform.LocalScale = Vector3.One;
        Transform.ScaleTo(new Vector3(1 - depth / 2, 1 + depth, 1), seconds / 2).Eased(Ease.InOutSine).Looped(backAndForth: true).For(this);
    }

    protected override void OnDisabled() => Tweens.Kill(this);
}
