using Quarvel.Engine;

namespace Quarvel.Desktop.TestScenes;

/// Tells in the log, every two seconds, what the frames cost and how long the worst of them took.
internal sealed class FrameMeter : Component
{
    private const double Span = 2;

    private double _since, _worked, _worst;
    private int _frames;

    protected override void OnStart() => _since = Time.UnscaledNow;

    protected override void OnUpdate()
    {
        _frames++;
        _worked += Device.WorkTime;
        _worst = Math.Max(_worst, Device.WorkTime);
        if (Time.UnscaledNow - _since < Span) return;
        Log.Info($"{_frames / (Time.UnscaledNow - _since):0} frames a second, {_worked / _frames * 1000:0.0} ms of work in each, {_worst * 1000:0.0} ms in the worst");
        (_frames, _worked, _worst, _since) = (0, 0, 0, Time.UnscaledNow);
    }
}
