using System.Collections;

namespace Quarvel.Client.Social;

/// One turn of the hand: where it ends, in degrees, and how long it takes.
internal readonly record struct SpinRotateData(int inputFinalAngle, int fullCircles, float timeToFinishOneSpin, float maxLerpRotationTime);

/// The clock's hand, which always turns clockwise.
public sealed class LuckyWheel : Component
{
    /// Before it goes it swings back a little.
    private const float BackShare = 0.07f, BackDegrees = 12;

    internal SceneObject indicator = null!;

    private bool _isStarted;
    private float _finalAngle, _startAngle, _currentLerpRotationTime;
    private SpinRotateData _turn;

    /// From 0, at rest, to 1.
    public float Speed { get; private set; }
    public float Angle { get; private set; }
    public bool IsTurning => _isStarted;

    /// Puts the hand back to the top.
    internal void Rest()
    {
        (_isStarted, _startAngle) = (false, 0);
        Point(0);
        Speed = 0;
    }

    internal IEnumerator Turn(SpinRotateData data)
    {
        (_turn, _currentLerpRotationTime, _isStarted) = (data, 0, true);
        _finalAngle = data.inputFinalAngle - data.fullCircles * 360;
        // A short way back would look like a mistake.
        while (_finalAngle > _startAngle - 180) _finalAngle -= 360;
        yield return Wait.While(() => _isStarted);
    }

    protected override void OnUpdate()
    {
        if (!_isStarted) return;
        _currentLerpRotationTime += Time.Delta;
        var before = Angle;
        Point(At(Math.Min(_currentLerpRotationTime / _turn.maxLerpRotationTime, 1)));
        Speed = Math.Clamp((before - Angle) / Math.Max(Time.Delta, 0.001f) / 700, 0, 1);
        if (_currentLerpRotationTime < _turn.timeToFinishOneSpin) return;
        (_isStarted, Speed, _startAngle) = (false, 0, _finalAngle % 360);
        Point(_startAngle);
    }

    private float At(float part)
    {
        if (part < BackShare) return _startAngle + BackDegrees * MathF.Sin(part / BackShare * MathF.PI / 2);
        var from = _startAngle + BackDegrees;
        return from + (_finalAngle - from) * Ease.OutCubic.At((part - BackShare) / (1 - BackShare));
    }

    private void Point(float angle)
    {
        Angle = angle;
        indicator.Transform.LocalAngles = new System.Numerics.Vector3(0, 0, angle);
    }
}
