namespace Quarvel.Client.Kit;

/// <summary>Stays for a while, fades and goes back to the pool.</summary>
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

    /// <summary>Somebody else may have the sprite by then.</summary>
    protected override void OnDisabled() => Tweens.Kill(this);
}
