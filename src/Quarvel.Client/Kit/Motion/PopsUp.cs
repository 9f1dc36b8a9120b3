namespace Quarvel.Client.Kit;

/// Springs up, stays a while and goes, again and again.
public sealed class PopsUp : Component
{
    private const float SpringSeconds = 0.3f, Share = 0.62f;

    private float _every = 3, _wait;

    /// `every`: Seconds from one time to the next.
    /// `wait`: Until the first.
    public void Set(float every, float wait) => (_every, _wait) = (every, wait);

    protected override void OnEnabled()
    {
        Transform.LocalScale = new(0);
        CallAfter(_wait, Spring);
    }

    protected override void OnDisabled() => Tweens.Kill(this);

    private void Spring()
    {
        Transform.ScaleTo(1, SpringSeconds).Eased(Ease.OutBack).Named(this);
        Transform.ScaleTo(0, SpringSeconds / 2).Eased(Ease.InBack).Delayed(_every * Share).Named(this);
        CallAfter(_every, Spring);
    }
}
