using System.Numerics;

namespace Quarvel.Client.Kit;

/// Swells and falls back; while it does, further calls count for nothing.
public sealed class PunchScaleBlock : BaseGUIEffect
{
    public Vector3 punchValue = new(0.15f);
    public float punchDuration = 0.25f;
    public Ease ease = Ease.OutQuad;

    private bool isPunching;

    public override void OnEffect() => Punch(punchValue, punchDuration);
    public void OnEffect(float punchValue, float punchDuration) => Punch(new(punchValue), punchDuration);
    public override void OnEffectDone() => isPunching = false;

    protected override void OnDisabled()
    {
        Tweens.Kill(this, complete: true);
        isPunching = false;
    }

    private void Punch(Vector3 value, float duration)
    {
        base.OnEffect();
        if (isPunching) return;
        isPunching = true;
        Transform.PunchScale(value, duration, 0, 0).Eased(ease).Named(this).OnComplete(OnEffectDone);
    }
}
