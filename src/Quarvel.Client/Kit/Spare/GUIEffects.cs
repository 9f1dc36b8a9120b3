/*
 * Plays short tweened effects on a colour, an anchored position or a scale, each started by
 * OnEffect and finished by OnEffectDone. Every tween is named after its component, so that
 * OnDisabled can kill it. The colour and scale effects start over when triggered again, while the
 * move ignores a new call until it is done.
 */
using System.Numerics;

namespace Quarvel.Client.Kit;

/// Flashes from one colour to another.
public sealed class GUIEffectColor : BaseGUIEffect
{
    public Image image = null!;
    public Color sourcesColor = Color.White, targetColor = Color.White.Faded(0);
    public float punchDuration = 0.3f;

    public override void OnEffect()
    {
        Owner.SetActive(true);
        // Without this, an earlier flash would go on writing the colour, and its completion would
        // reset the image in the middle of the new one.
        Tweens.Kill(this);
        image.Color = sourcesColor;
        image.ColorTo(targetColor, punchDuration).Eased(Ease.Linear).Named(this).OnComplete(OnEffectDone);
    }

    /// <summary>
    /// The image ends in its first colour, not in targetColor, ready for the next flash.
    /// </summary>
    public override void OnEffectDone() => image.Color = sourcesColor;

    protected override void OnDisabled() => Tweens.Kill(this);
}

/// Slides from one place to another.
public sealed class GUIEffectLocalMove : BaseGUIEffect
{
    public RectTransform targetRectTransform = null!;
    public Vector3 originPos, targetPos;
    public float moveDuration = 0.3f;
    public Ease ease = Ease.OutCubic;

    private bool isMoving;

    public override void OnEffect()
    {
        if (isMoving) return;
        isMoving = true;
        targetRectTransform.AnchoredPosition3D = originPos;
        Tweens.Value(originPos, targetPos, moveDuration, place => targetRectTransform.AnchoredPosition3D = place)
            .For(targetRectTransform).Eased(ease).InRealTime().Named(this).OnComplete(OnEffectDone);
    }

    public override void OnEffectDone() => isMoving = false;

    protected override void OnDisabled()
    {
        Tweens.Kill(this);
        // A killed tween doesn't get to OnEffectDone, so the flag is cleared here; otherwise
        // OnEffect would refuse to run from then on.
        isMoving = false;
    }
}

/// Grows or shrinks into place.
public sealed class GUIEffectScaleTransform : BaseGUIEffect
{
    public Vector3 startValue, endvalue = Vector3.One;
    public float duration = 0.3f;
    public Ease easeType = Ease.Linear;

    public override void OnEffect()
    {
        Tweens.Kill(this);
        Transform.LocalScale = startValue;
        Transform.ScaleTo(endvalue, duration).Eased(easeType).Named(this).OnComplete(OnEffectDone);
    }

    public override void OnEffectDone() => Transform.LocalScale = endvalue;

    protected override void OnDisabled() => Tweens.Kill(this);
}
