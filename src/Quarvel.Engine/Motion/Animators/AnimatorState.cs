namespace Quarvel.Engine;

/// A small program for the objects below an animator. Places, sizes and angles are told from where the objects rest; paths lead there, "" being the animator's own object.
public sealed class AnimatorState
{
    internal readonly record struct Track(string Path, Keyframe[] Keys, Action<Rest, float> Set);

    private readonly List<Track> _tracks = [];
    private readonly List<(float Time, Action Call)> _calls = [];

    internal IReadOnlyList<Track> Tracks => _tracks;
    internal IReadOnlyList<(float Time, Action Call)> Calls => _calls;
    internal float Length { get; private set; }
    internal bool Loops { get; private set; }
    internal string? Next { get; private set; }

    public AnimatorState MoveY(string path, params Keyframe[] keys) => Add(path, keys, (rest, y) => rest.Offset = rest.Offset with { Y = y });

    /// 1 being the size at rest.
    public AnimatorState Scale(string path, params Keyframe[] keys) => Add(path, keys, (rest, scale) => rest.Scale = new(scale));

    public AnimatorState Turn(string path, params Keyframe[] keys) => Add(path, keys, (rest, angle) => rest.Angle = angle);

    /// From 0, invisible, to 1.
    public AnimatorState Fade(string path, params Keyframe[] keys) => Add(path, keys, (rest, alpha) => rest.Alpha = alpha);

    /// Switched off until that moment, then on.
    public AnimatorState Show(string path, float at = 0) => Switch(path, at, true);

    public AnimatorState Hide(string path, float at = 0) => Switch(path, at, false);

    public AnimatorState Call(float at, Action call)
    {
        _calls.Add((at, call));
        return Lasts(at);
    }

    /// At least so many seconds; without it a state ends with its last key.
    public AnimatorState Lasts(float seconds)
    {
        Length = MathF.Max(Length, seconds);
        return this;
    }

    public AnimatorState Looped()
    {
        Loops = true;
        return this;
    }

    /// Another state follows.
    public AnimatorState Then(string state)
    {
        Next = state;
        return this;
    }

    /// Shows at once how another state ends.
    public AnimatorState EndOf(AnimatorState other)
    {
        foreach (var (path, keys, set) in other._tracks) Add(path, [new(0, keys[^1].Value)], set);
        return this;
    }

    private AnimatorState Switch(string path, float at, bool on)
    {
        Keyframe[] keys = at > 0 ? [new(0, on ? 0 : 1), new(at, on ? 1 : 0)] : [new(0, on ? 1 : 0)];
        return Add(path, keys, (rest, value) => rest.IsActive = on ? value >= 1 : value > 0);
    }

    private AnimatorState Add(string path, Keyframe[] keys, Action<Rest, float> set)
    {
        _tracks.Add(new(path, keys, set));
        return Lasts(keys[^1].Time);
    }
}
