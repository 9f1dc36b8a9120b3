/*
 * Sets or tweens one even scale, with a single tween at a time kept in `tween` so that a new one
 * or a disabling can kill it.
 */
using System.Numerics;

namespace Quarvel.Client.Kit;

/// Grows and shrinks its object evenly.
public sealed class ScaleObjectBlock : Component
{
    private Tween? tween;

    public void Init(float scaleValue) => Transform.LocalScale = new(scaleValue);

    public void TweenScale(float targetScaleValue, float duration, Ease type) => Grow(Transform.LocalScale.X, targetScaleValue, duration, type);

    /// <summary>
    /// Ends at scale 1, whatever originScaleValue was.
    /// </summary>
    public void TweenScaleAndReset(float originScaleValue, float targetScaleValue, float duration) =>
        Grow(originScaleValue, targetScaleValue, duration, Ease.Linear).OnComplete(() => Init(1));

    /// <summary>
    /// Acts on the transform passed in and isn't kept in `tween`, so OnDisabled doesn't stop it.
    /// </summary>
    public void Punch(Transform transform, Vector3 scaleValue, float time, Ease ease) => transform.PunchScale(scaleValue, time, 1).Eased(ease);

    protected override void OnDisabled() => tween?.Kill();

    private Tween Grow(float from, float to, float duration, Ease ease)
    {
        tween?.Kill();
        Init(from);
        return tween = Transform.ScaleTo(to, duration).Eased(ease);
    }
}
