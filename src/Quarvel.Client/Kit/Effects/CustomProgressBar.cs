
/*
 * Draws progress as a bar or dial with a text, either at once (SetNormal, SetMaxLevel) or by
 * counting up (SetLevelUp, SetProgressUp). Each way goes through Begin, which shows the bar, stops
 * the previous count and measures the track, and then through Write for the text and Fill for the
 * shape. The tween is stopped on disabling.
 */
namespace Quarvel.Client.Kit;

public enum ProgressType { CurrentAndMax, Percent }

/// Grows in width, or turns like a clock's hand.
public enum ProgressBarType { Linear, Circular }

/// Shows how far something has come; it can count up to it.
public sealed class CustomProgressBar : Component
{
    public RectTransform? background;
    public RectTransform? fill;
    public Image? fillImage;
    public bool useRelativeSize;
    /// <summary>
    /// Width of a full linear bar. With useRelativeSize and both rects present, Begin overwrites it
    /// with the background's width.
    /// </summary>
    public float maxFillValue;
    public SetTextBlock? textProgress;
    public PunchScaleBlock? punchScaleBlock;
    public SceneObject? fullFillEffect;

    /// What the text says of a value and the most there is, in place of both numbers.
    public Func<int, int, string>? read;

    private Tween? tween;
    private ProgressType type;

    public void SetNormal(int startValue, int endValue, ProgressType _type, ProgressBarType progressBarType)
    {
        Begin(_type);
        fullFillEffect?.SetActive(startValue == endValue);
        Write(startValue, endValue);
        // Here startValue is the progress and endValue the most there is. Without the cast,
        // whole-number division would turn 3 of 4 into 0.
        Fill((float)startValue / endValue, progressBarType);
    }

    public void SetLevelUp(int progressValue, int maxValue, float duration, ProgressType _type) => Count(0, progressValue, maxValue, duration, _type);

    public void SetProgressUp(int startValue, int progressValue, int maxValue, float duration, ProgressType _type) => Count(startValue, progressValue, maxValue, duration, _type);

    public void SetMaxLevel(ProgressBarType progressBarType)
    {
        // No numbers are written here, so the type used last is kept.
        Begin(type);
        textProgress?.Set(Ui.Local("TITLE_LevelMax"));
        Fill(1, progressBarType);
    }

    public void Show(bool enable) => Owner.SetActive(enable);
    public void Punch() => punchScaleBlock?.OnEffect();

    protected override void OnDisabled() => tween?.Kill();

    private void Begin(ProgressType how)
    {
        Show(true);
        type = how;
        // A count still running would go on overwriting the new state.
        tween?.Kill();
        if (!useRelativeSize || background is null || fill is null) return;
        maxFillValue = background.Size.X;
        // Half the track to the left: a background 200 wide puts the fill at X = -100.
        fill.AnchoredPosition = fill.AnchoredPosition with { X = -maxFillValue * 0.5f };
    }

    private void Count(int from, int to, int most, float duration, ProgressType how)
    {
        Begin(how);
        // The caller does not choose the shape here: an image with a partial fill mode counts as
        // circular, anything else as linear.
        var shape = fillImage is { Fill: not Engine.Fill.Whole } ? ProgressBarType.Circular : ProgressBarType.Linear;
        var shown = from;
        Step(from);
        tween = Tweens.Value(from, (float)to, duration, value =>
        {
            // The tube fills smoothly, the number jumps.
            Fill(value / most, shape);
            // Going from 1.4 to 1.6 changes the rounded number from 1 to 2, so text and punch come
            // once; frames in between move only the fill.
            if ((int)MathF.Round(value) == shown) return;
            Write(shown = (int)MathF.Round(value), most);
            Punch();
        }).For(this).Eased(Ease.Linear);

        void Step(int value)
        {
            Write(value, most);
            Fill((float)value / most, shape);
        }
    }

    /// <summary>
    /// A read function wins over the type. Otherwise 3 of 4 reads "75%" or "3/4".
    /// </summary>
    private void Write(int value, int most) =>
        textProgress?.Set(read is not null ? read(value, most) : type == ProgressType.Percent ? $"{value * 100f / most}%" : $"{value:N0}/{most:N0}");

    private void Fill(float part, ProgressBarType shape)
    {
        // More than enough is still only full.
        part = Math.Clamp(part, 0, 1);
        // Linear sets the width. Circular sets FillAmount if the image has a partial fill mode,
        // and otherwise stretches the image in X.
        if (shape == ProgressBarType.Linear)
        {
            if (fill is not null) fill.Size = fill.Size with { X = maxFillValue * part };
        }
        else if (fillImage is { Fill: not Engine.Fill.Whole }) fillImage.FillAmount = part;
        else if (fillImage is not null) fillImage.Transform.LocalScale = new(part, 1, 1);
    }
}
