using Quarvel.Client.Platform;

namespace Quarvel.Client.Battle;

/// Counts drawn frames: now, at worst, at best and on average.
public sealed class FPSCounter : Component
{
    private const float UpdateInterval = 1;
    private const int Most = 300;

    /// Writes nothing new while it runs.
    private static readonly string[] _stringsFrom00To300 = [.. Enumerable.Range(0, Most + 1).Select(i => i.ToString("D2"))];

    private float _framesAccumulated, _framesDrawnInTheInterval, _timeLeft = UpdateInterval;
    private int _currentFPS, _minFPS = 60, _maxFPS, _averageFPS = 60;

    public string currentFPSString => _stringsFrom00To300[_currentFPS];
    public string minFPSString => _stringsFrom00To300[_minFPS];
    public string maxFPSString => _stringsFrom00To300[_maxFPS];
    public string averageFPSString => _stringsFrom00To300[_averageFPS];

    protected override void OnUpdate()
    {
        if (Time.Scale <= 0 || Time.Delta <= 0) return;
        _framesDrawnInTheInterval++;
        _framesAccumulated += Time.Scale / Time.Delta;
        _timeLeft -= Time.Delta;
        if (_timeLeft > 0) return;
        _currentFPS = (int)Math.Clamp(_framesAccumulated / _framesDrawnInTheInterval, 0, Most);
        _minFPS = Math.Min(_minFPS, _currentFPS);
        _maxFPS = Math.Max(_maxFPS, _currentFPS);
        _averageFPS = (_currentFPS + _averageFPS) / 2;
        (_framesAccumulated, _framesDrawnInTheInterval, _timeLeft) = (0, 0, UpdateInterval);
    }
}

/// Reports how smoothly a battle ran.
public sealed class GameplayFPSCounter : Component
{
    public FPSCounter fPSCounter = null!;

    private readonly Bag _disposable = new();

    protected override void OnStart() => MessageBus.Subscribe<OnGameStateChanged>(_ => SendEvent_FPS()).AddTo(_disposable);
    protected override void OnDestroyed() => _disposable.Dispose();

    public void SendEvent_FPS()
    {
        Report.Send(GameAnalyticsEvent.MinFPS, Report.Text(GameAnalyticsParameterName.minFPS, fPSCounter.minFPSString));
        Report.Send(GameAnalyticsEvent.AverageFPS, Report.Text(GameAnalyticsParameterName.averageFPS, fPSCounter.averageFPSString));
    }
}
