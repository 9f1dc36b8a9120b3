/*
 * Gives the listed children one scale through Init, then EndOfEffect waits, shrinks them to zero
 * and recycles the owner.
 */
using System.Numerics;

namespace Quarvel.Client.Battle;

/// Shows how far something reaches, then shrinks away.
public sealed class EffectScaleChildren : Component
{
    private const float ShrinkSeconds = 0.15f, RestSeconds = 0.3f;

    public List<Transform> listChildren = [];

    public void Init(Vector3 scaleVector)
    {
        foreach (var child in listChildren) child.LocalScale = scaleVector;
    }

    public void EndOfEffect(float duration) => CallAfter(duration, () =>
    {
        foreach (var child in listChildren) child.ScaleTo(0, ShrinkSeconds);
        // Counted from the start of the shrink, 0.3 seconds outlast its 0.15, so the tweens finish
        // before the object is recycled.
        CallAfter(RestSeconds, () => Pool.Recycle(Owner));
    });

    protected override void OnDisabled()
    {
        foreach (var child in listChildren) Tweens.Kill(child);
    }
}
