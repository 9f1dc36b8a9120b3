using System.Numerics;

namespace Quarvel.Client.Kit;

/// A picture that moves until somebody has looked where he should.
public abstract class BasePointerView : Component
{
    public RectTransform pointerObj = null!;

    /// Begins at the pointer's own place.
    public abstract void DoArrowAction();

    public void StopAction() => Tweens.Kill(this);

    protected override void OnDisabled() => StopAction();

    /// There and back, also while a battle waits.
    protected void Swing(float seconds, Action<float> set)
    {
        StopAction();
        Tweens.Value(0, 1, seconds, set).For(this).Eased(Ease.InOutSine).Looped(backAndForth: true).InRealTime();
    }
}

/// Slides there and back.
public sealed class ArrowView : BasePointerView
{
    private Vector2 startPos, endPos;
    private float duration;

    public void Init(Vector2 target, Vector2 offset, float seconds) => (startPos, endPos, duration) = (target, target + offset, seconds);

    public override void DoArrowAction() => Swing(duration, part => pointerObj.AnchoredPosition = Vector2.Lerp(startPos, endPos, part));
}

/// Swells and shrinks where it lies.
public sealed class ArrowClickView : BasePointerView
{
    private float endValue, duration;

    public void Init(Vector2 target, float size, float seconds) => (pointerObj.AnchoredPosition, endValue, duration) = (target, size, seconds);

    public override void DoArrowAction() => Swing(duration, part => pointerObj.LocalScale = new(float.Lerp(1, endValue, part)));
}
