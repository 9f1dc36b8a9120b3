namespace Quarvel.Client.Kit;

/// Counts up to a number.
public sealed class SetTextNumberIncreaseBlock : Component
{
    public SetTextBlock? setTextBlock;

    private Tween? tween;

    public void OnEffect(int startValue, int endValue, float duration, string prefix)
    {
        tween?.Kill();
        Write(startValue);
        tween = Tweens.Value(startValue, endValue, duration, Write).For(this).Eased(Ease.Linear);

        void Write(int value) => setTextBlock?.Set(prefix + value);
    }

    protected override void OnCreated() => setTextBlock ??= Get<SetTextBlock>();
    protected override void OnDisabled() => tween?.Kill();
}
