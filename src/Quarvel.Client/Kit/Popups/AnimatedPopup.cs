using System.Collections;
using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Kit;

/// Pops in when it opens and shrinks before it closes.
public abstract class AnimatedPopup : BasePopup
{
    private const float FadeSeconds = 0.08f;

    public Vector3 popinPunchValue = new(0.05f);
    public float popinDuration = 0.3f;
    public Vector3 popoutScaleValue = new(0.5f);
    public float popoutDuration = 0.1f;
    public float delayClosePopup = 0.1f;

    private Tween? tween;

    private CanvasGroup Group => field ??= Owner.GetOrAdd<CanvasGroup>();
    private Routine? _popIn, _popOut;

    public override bool IsClosing => base.IsClosing || _popOut is { IsOver: false };

    public override void DoSomethingWhenOpenPopup(bool isStack)
    {
        base.DoSomethingWhenOpenPopup(isStack);
        // Whatever its last showing left.
        _popIn?.Stop();
        _popOut?.Stop();
        tween?.Kill();
        Tweens.Kill(this);
        Transform.LocalScale = Vector3.One;
        // It may wait unseen below another one, where nothing moves.
        (Group.Alpha, Group.BlocksTouches) = (1, true);
        PlayEffectPopIn();
    }

    public virtual void PlayEffectPopIn() => _popIn = Run(PopInWhole());

    private IEnumerator PopInWhole()
    {
        yield return Owner.HideUntilPainted();
        tween = Transform.PunchScale(popinPunchValue, popinDuration, 0, 0).Eased(Ease.Linear).InRealTime();
        Fade(0.3f, 1, FadeSeconds);
    }

    public override void ClosePopup()
    {
        if (!IsOpen || IsClosing) return;
        if (Owner.Active)
        {
            LogMessage.Log("Animated Close PlayEffectPopOut");
            PlayEffectPopOut();
            return;
        }
        LogMessage.Log("Animated Close");
        base.ClosePopup();
    }

    public void PlayEffectPopOut()
    {
        // Who closes it before it is painted doesn't see it at all.
        var seen = Group.Alpha;
        _popIn?.Stop();
        // A second press must not confirm twice.
        Group.BlocksTouches = false;
        ScreenCover.Instance.Brighten(RectTransform);
        tween?.Kill();
        Transform.LocalScale = Vector3.One;
        tween = Transform.ScaleTo(popoutScaleValue, popoutDuration).Eased(Ease.Linear).InRealTime();
        Fade(seen, 0, popoutDuration).Eased(Ease.InQuad);
        _popOut = Run(CloseSoon());
    }

    /// Also while the game stands still: its cover would lock the screen.
    private IEnumerator CloseSoon()
    {
        yield return Wait.RealSeconds(delayClosePopup);
        LogMessage.Log("Animated Close DoPlayEffectPopOut Close");
        base.ClosePopup();
    }

    internal override void EndShowing()
    {
        base.EndShowing();
        tween?.Kill();
        _popIn?.Stop();
        _popOut?.Stop();
    }

    private Tween Fade(float from, float to, float seconds)
    {
        Tweens.Kill(this);
        Group.Alpha = from;
        return Tweens.Value(from, to, seconds, alpha => Group.Alpha = alpha).For(this).InRealTime();
    }
}
