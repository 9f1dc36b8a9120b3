using System.Numerics;

namespace Quarvel.Client.Kit;

/// Springs up whenever it appears.
public sealed class PopinEffectOnEnable : Component
{
    public Vector3 originValue = new(0.6f), targetValue = Vector3.One;
    public float popinDuration = 0.3f;
    public Ease easeType = Ease.OutBack;

    private Tween? tween;

    protected override void OnEnabled()
    {
        tween?.Kill();
        Transform.LocalScale = originValue;
        tween = Transform.ScaleTo(targetValue, popinDuration).Eased(easeType).InRealTime();
    }
}
