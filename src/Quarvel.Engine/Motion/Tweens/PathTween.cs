/*
 * Begin puts the starting place before the given points and adds up the distances; Place turns
 * elapsed time into a distance along them and finds the leg it falls on.
 */
using System.Numerics;

namespace Quarvel.Engine;

/// Moves through points at an even pace.
internal sealed class PathTween(Transform on, bool isLocal, IReadOnlyList<Vector3> points, float seconds, Action<int>? onPoint) : Tween(on, seconds, Ease.Linear)
{
    private readonly Vector3[] _points = [default, .. points];
    private readonly float[] _lengths = new float[points.Count + 1];
    private int _passed;

    private protected override void Begin()
    {
        _points[0] = isLocal ? on.LocalPosition : on.Position;
        for (var i = 1; i < _points.Length; i++) _lengths[i] = _lengths[i - 1] + Vector3.Distance(_points[i - 1], _points[i]);
    }

    private protected override void Place(float seconds)
    {
        var t = Seconds > 0 ? seconds / Seconds : 1;
        var way = Curved(t) * _lengths[^1];
        // With lengths 0, 3, 7 and way 5 this stops at 2, half way along a leg of 4. A leg without
        // length would divide by zero, so it counts as finished.
        var next = 1;
        while (next < _points.Length - 1 && _lengths[next] < way) next++;
        var leg = _lengths[next] - _lengths[next - 1];
        var place = Vector3.Lerp(_points[next - 1], _points[next], leg > 0 ? (way - _lengths[next - 1]) / leg : 1);
        if (isLocal) on.LocalPosition = place;
        else on.Position = place;

        // One long frame can pass several points, and each is told by its index in the given list.
        while (!IsBackwards && _passed < _points.Length - 1 && way >= _lengths[_passed + 1] - 1e-4f)
        {
            _passed++;
            onPoint?.Invoke(_passed - 1);
        }
    }

    private protected override void Rewind()
    {
        Place(0);
        _passed = 0;
    }
}
