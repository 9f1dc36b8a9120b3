using Quarvel.Client.App;

namespace Quarvel.Client.Kit;

/// A thing of one piece flashes when it is hit, as figures do. Its colour is left to others.
public sealed class BehitEffectBlock : Component
{
    public SpriteRenderer spriteRenderer = null!;

    /// At its brightest.
    public float light = 0.5f;

    /// Stone stays as tall as it is.
    public bool isStiff;

    private double _ready;

    public bool IsCooldownDone() => Time.Now >= _ready;

    public void CastEffect()
    {
        if (!IsCooldownDone()) return;
        Reset();
        var hit = GameSingleton.Instance.VisualDatabaseManager.GetBeHitData();
        _ready = Time.Now + hit.timeStayAtTargetColor + hit.delayTime;
        Tweens.Value(light, 0f, hit.timeStayAtTargetColor, shine => spriteRenderer.Flash = shine).For(this).Eased(Ease.OutQuad);
        if (!isStiff) spriteRenderer.Transform.PunchScale(new(0, hit.scaleUpYRatio - 1, 0), hit.timeStayAtTargetColor, 0, 0).Named(this);
    }

    public void Reset()
    {
        Tweens.Kill(this, complete: true);
        (_ready, spriteRenderer.Flash) = (0, 0);
    }

    protected override void OnDisabled() => Reset();
}
