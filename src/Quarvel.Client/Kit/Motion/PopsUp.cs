using System.Collections;

namespace Quarvel.Client.Kit;

/// Springs up, stays a while and goes, again and again.
public sealed class PopsUp : Component
{
    private const float SpringSeconds = 0.3f, Share = 0.62f;

    private float _every = 3, _wait;
    private Graphic? _speaker;

    /// `every`: Seconds from one time to the next.
    /// `wait`: Until the first.
    /// `speaker`: Nothing is said before he is there.
    public void Set(float every, float wait, Graphic? speaker = null) => (_every, _wait, _speaker) = (every, wait, speaker);

    protected override void OnEnabled()
    {
        Transform.LocalScale = new(0);
        Run(Begin());
    }

    protected override void OnDisabled() => Tweens.Kill(this);

    private IEnumerator Begin()
    {
        yield return Wait.Until(() => _speaker?.IsPainted != false);
        yield return Wait.Seconds(_wait);
        Spring();
    }

    private void Spring()
    {
        Transform.ScaleTo(1, SpringSeconds).Eased(Ease.OutBack).Named(this);
        Transform.ScaleTo(0, SpringSeconds / 2).Eased(Ease.InBack).Delayed(_every * Share).Named(this);
        CallAfter(_every, Spring);
    }
}
