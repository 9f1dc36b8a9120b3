using Quarvel.Client.App;

namespace Quarvel.Client.Kit;

/// Counts a span down, a second with each `UpdateText`.
public sealed class TextTimeToTargetTimeSpan : Component
{
    public SetTextBlock? setTextBlock;

    private bool startCountdown;
    private TimeSpan targetTimeSpan;
    private string prefix = "";
    private float totalTime;
    private TimeFormat timeFormat = TimeFormat.HourMinuteSecond;
    private Action? _actionOnTimeUp;

    /// `subtractTimePlay`: Changes nothing.
    /// `action`: Comes at each second after the end; it may start the next countdown.
    public void CountToTargetTimeSpan(string prefixValue, TimeSpan targetTimeSpan, TimeFormat timeFormat, bool subtractTimePlay, Action? action)
    {
        (prefix, this.targetTimeSpan, this.timeFormat, _actionOnTimeUp) = (prefixValue, targetTimeSpan, timeFormat, action);
        (totalTime, startCountdown) = ((float)targetTimeSpan.TotalSeconds, true);
        UpdateText();
    }

    public void UpdateText()
    {
        if (!startCountdown) return;
        if (totalTime > 0) totalTime = Math.Max(0, totalTime - 1);
        else _actionOnTimeUp?.Invoke();
        if (setTextBlock is not null) setTextBlock.text = $"{prefix} {GameTime.GetTimeString(totalTime, timeFormat)}";
    }

    public void SetActive(bool value) => Owner.SetActive(value);

    protected override void OnCreated() => setTextBlock ??= Get<SetTextBlock>();
}
