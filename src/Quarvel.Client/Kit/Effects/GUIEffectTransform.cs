using System.Numerics;

namespace Quarvel.Client.Kit;

/// Swells and falls back; while it does, further calls count for nothing.
public sealed class GUIEffectTransform : BaseGUIEffect
{
    public RectTransform? rectTransform;
    public Vector3 punchValue = new(0.18f);
    public float punchDuration = 0.25f;
    public Ease ease = Ease.OutQuad;

    private bool isPunching;

    public override void OnEffect()
    {
        if (isPunching) return;
        isPunching = true;
        (rectTransform ?? RectTransform).PunchScale(punchValue, punchDuration, 0, 0).Eased(ease).InRealTime().Named(this).OnComplete(OnEffectDone);
    }

    public override void OnEffectDone() => isPunching = false;

    protected override void OnDisabled()
    {
        Tweens.Kill(this, complete: true);
        isPunching = false;
    }
}
