namespace Quarvel.Client.Kit;

/// Stays for a while, fades and goes back to the pool.
public sealed class FadeOverTimeEffect : Component
{
    public float burnEffectLifeTime = 2, burnEffectFadeTime = 0.5f;

    private SpriteRenderer? _spriteRenderer;

    public void FadeOut(float stayTime, float fadeTime)
    {
        Tweens.Kill(this);
        SetAlpha(1);
        Tweens.Value(1f, 0f, fadeTime, SetAlpha).For(this).Delayed(stayTime).Eased(Ease.Linear).OnComplete(ReturnPool);
    }

    public void SetAlpha(float value)
    {
        if ((_spriteRenderer ??= Get<SpriteRenderer>()) is { } sprite) sprite.Color = sprite.Color with { A = value };
    }

    public void ReturnPool() => Pool.Recycle(Owner);

    protected override void OnEnabled() => FadeOut(burnEffectLifeTime, burnEffectFadeTime);

    /// Somebody else may have the sprite by then.
    protected override void OnDisabled() => Tweens.Kill(this);
}
