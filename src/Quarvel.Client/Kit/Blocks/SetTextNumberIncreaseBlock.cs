/*
 * Runs a number from start to end in a text, through one tween at a time that also stops on
 * disabling.
 */
namespace Quarvel.Client.Kit;

/// Counts from one number to another.
public sealed class SetTextNumberIncreaseBlock : Component
{
    public SetTextBlock? setTextBlock;

    private Tween? tween;

    /// <summary>
    /// N0 rounds to whole numbers with group separators: "+" and 1500 give "+1,500" in an English
    /// culture.
    /// </summary>
    public Tween OnEffect(int startValue, int endValue, float duration, string prefix = "") => OnEffect(startValue, endValue, duration, value => $"{prefix}{value:N0}");

    /// `read`: What the text says at a number.
    public Tween OnEffect(int startValue, int endValue, float duration, Func<int, string> read)
    {
        tween?.Kill();
        // Shows the start at once, without waiting for the tween's first step.
        Write(startValue);
        return tween = Tweens.Whole(startValue, endValue, duration, Write).For(this).Eased(Ease.Linear);

        void Write(int value) => setTextBlock?.Set(read(value));
    }

    protected override void OnCreated() => setTextBlock ??= Get<SetTextBlock>();
    protected override void OnDisabled() => tween?.Kill();
}
