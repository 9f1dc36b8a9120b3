namespace Quarvel.Engine;

/// A small program for the objects below an animator. Places and sizes are told from where the objects rest; paths lead there, "" being the animator's own object.
public sealed class AnimatorState
{
    internal readonly record struct Track(string Path, Keyframe[] Keys, Action<Rest, float> Set);

    private readonly List<Track> _tracks = [];
    private readonly List<(float Time, Action Call)> _calls = [];

    internal IReadOnlyList<Track> Tracks => _tracks;
    internal IReadOnlyList<(float Time, Action Call)> Calls => _calls;

    /// Until its last key or call.
    internal float Length { get; private set; }

    public AnimatorState MoveY(string path, params Keyframe[] keys) => Add(path, keys, (rest, y) => rest.Height = y);

    /// 1 being the size at rest.
    public AnimatorState Scale(string path, params Keyframe[] keys) => Add(path, keys, (rest, scale) => rest.Scale = scale);

    public AnimatorState Call(float at, Action call)
    {
        _calls.Add((at, call));
        Length = MathF.Max(Length, at);
        return this;
    }

    /// Shows at once how another state ends.
    public AnimatorState EndOf(AnimatorState other)
    {
        foreach (var (path, keys, set) in other._tracks) Add(path, [new(0, keys[^1].Value)], set);
        return this;
    }

    private AnimatorState Add(string path, Keyframe[] keys, Action<Rest, float> set)
    {
        _tracks.Add(new(path, keys, set));
        Length = MathF.Max(Length, keys[^1].Time);
        return this;
    }
}
