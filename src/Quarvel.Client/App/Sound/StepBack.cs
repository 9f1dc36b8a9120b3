namespace Quarvel.Client.App;

/// How loud sounds are that make room for another: they sink at once, stay low while it is heard, and come back slowly.
public sealed class StepBack(float low, double backSeconds)
{
    private const double SinkSeconds = 0.05;

    private double _from = 1, _since = double.NegativeInfinity, _until = double.NegativeInfinity;

    public float Level => (float)(Time.UnscaledNow < _until
        ? double.Lerp(_from, low, Math.Min(1, (Time.UnscaledNow - _since) / SinkSeconds))
        : double.Lerp(low, 1, Math.Min(1, (Time.UnscaledNow - _until) / backSeconds)));

    public void For(double seconds) =>
        (_from, _since, _until) = (Level, Time.UnscaledNow, Math.Max(_until, Time.UnscaledNow + seconds));
}
