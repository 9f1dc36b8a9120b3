/*
 * Keeps a countdown in seconds and writes it behind a prefix. Both starting methods go through
 * Begin, which stores the span and shows it at once; after that each UpdateText call takes off one
 * second, so the caller must tick it once a second.
 */
using Quarvel.Client.App;

namespace Quarvel.Client.Kit;

/// Counts down to the next midnight of universal time, or to the end of an event.
public sealed class TextTimeToTommorow : Component
{
    public SetTextBlock? setTextBlock;

    private bool startCountdown;
    private TimeSpan timeToNewDayUniversal;
    private string prefix = "";
    private float totalTime;

    public void CountToTomorrow(string prefixValue, TimeFormat timeFormat) => Begin(prefixValue, GameTime.UntilMidnight, timeFormat);

    /// `endTime`: Seconds since 1970.
    public void SetEventQuestTimeText(string prefixValue, long startTime, long endTime, TimeFormat timeFormat) =>
        Begin(prefixValue, DateTimeOffset.FromUnixTimeSeconds(endTime) - GameTime.UtcNow, timeFormat);

    /// <summary>
    /// A caller that wants another format passes it to the other overload on each tick.
    /// </summary>
    public void UpdateText() => UpdateText(TimeFormat.HourMinuteSecond);

    public void UpdateText(TimeFormat timeFormat)
    {
        if (!startCountdown) return;
        // The first text is already a second short: a span of 60 shows 59. An end time in the past
        // gives a negative span, which becomes 0 here.
        totalTime = Math.Max(0, totalTime - 1);
        if (setTextBlock is not null) setTextBlock.text = $"{prefix} {GameTime.GetTimeString(totalTime, timeFormat)}";
    }

    public void SetActive(bool value) => Owner.SetActive(value);

    protected override void OnCreated() => setTextBlock ??= Get<SetTextBlock>();

    private void Begin(string prefixValue, TimeSpan left, TimeFormat timeFormat)
    {
        (prefix, timeToNewDayUniversal, totalTime, startCountdown) = (prefixValue, left, (float)left.TotalSeconds, true);
        UpdateText(timeFormat);
    }
}
