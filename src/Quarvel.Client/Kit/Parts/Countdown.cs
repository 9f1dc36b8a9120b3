using Quarvel.Client.App;

namespace Quarvel.Client.Kit;

/// Counts down by itself, also while the game stands still.
public sealed class Countdown : Component
{
    private DateTime _until;
    private int _shown = -1;
    private string _prefix = "";
    private TimeFormat _format;
    private Action? _finish;

    public SetTextBlock? text;

    public TimeSpan Left => _until > GameTime.UtcNow ? _until - GameTime.UtcNow : TimeSpan.Zero;

    /// `finish`: Comes once, also when the time is over already.
    public void Begin(TimeSpan left, TimeFormat format = TimeFormat.Auto, Action? finish = null, string prefix = "")
    {
        (_until, _shown) = (GameTime.UtcNow + left, -1);
        (_format, _finish, _prefix) = (format, finish, prefix);
        OnUpdate();
    }

    protected override void OnUpdate()
    {
        var seconds = (int)Math.Ceiling(Left.TotalSeconds - 0.001);
        if (seconds == _shown || _until == default) return;
        _shown = seconds;
        (text ??= Get<SetTextBlock>() ?? Get<Label>()?.Block())?.Set(_prefix + GameTime.GetTimeString(seconds, _format));
        if (seconds > 0) return;
        var finish = _finish;
        _finish = null;
        finish?.Invoke();
    }
}
