using System.Numerics;

namespace Quarvel.Engine;

/// How fast something moves under a finger, by its last tenth of a second.
internal sealed class Speedometer
{
    private const double Memory = 0.1;

    /// A finger that rests that long before it lifts has stopped.
    private const double Rest = 0.05;

    private readonly List<(double Time, Vector2 At)> _marks = [];

    /// In units a second.
    public Vector2 Speed
    {
        get
        {
            Forget();
            if (_marks.Count < 2 || Time.UnscaledNow - _marks[^1].Time > Rest) return default;
            var seconds = _marks[^1].Time - _marks[0].Time;
            return seconds <= 0 ? default : (_marks[^1].At - _marks[0].At) / (float)seconds;
        }
    }

    public void Begin(Vector2 at)
    {
        _marks.Clear();
        _marks.Add((Time.UnscaledNow, at));
    }

    public void Mark(Vector2 at)
    {
        if (_marks.Count > 0 && _marks[^1].At == at) return;
        Forget();
        _marks.Add((Time.UnscaledNow, at));
    }

    private void Forget() => _marks.RemoveAll(mark => Time.UnscaledNow - mark.Time > Memory);
}
