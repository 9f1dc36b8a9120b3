namespace Quarvel.Engine;

/// Plays named states on the objects below it: panels that unfold, signs that drop in.
/// animator.Add("Win").Scale("Crown", (0, 0), (0.4f, 1, Ease.OutBack)).Call(0.4f, Ring);
public sealed class Animator : Component
{
    private readonly Dictionary<string, AnimatorState> _states = [];
    private readonly Dictionary<string, Rest?> _rests = [];
    private AnimatorState? _running;
    private float _time;

    public AnimatorState Add(string state) => _states[state] = new();

    /// Lets go of the state before and shows the first moment of this one at once. An unknown name changes nothing.
    public void Play(string state)
    {
        if (!_states.TryGetValue(state, out var found)) return;
        Restore();
        (_running, _time) = (found, 0);
        Show(found, 0);
        Call(found, -1, 0);
    }

    protected override void OnEnabled()
    {
        Restore();
        _running = null;
    }

    protected override void OnUpdate()
    {
        if (_running is not { } state) return;
        var before = _time;
        _time += Time.Delta;
        Show(state, _time);
        Call(state, before, _time);
        if (_time >= state.Length && _running == state) _running = null;
    }

    private void Show(AnimatorState state, float time)
    {
        foreach (var (path, keys, set) in state.Tracks)
            if (RestOf(path) is { IsGone: false } rest) set(rest, At(keys, time));
    }

    /// A call may play another state; then the rest of them are not made.
    private void Call(AnimatorState state, float after, float until)
    {
        foreach (var (time, call) in state.Calls)
            if (time > after && time <= until && _running == state) call();
    }

    private void Restore()
    {
        foreach (var rest in _rests.Values) rest?.Restore();
    }

    private Rest? RestOf(string path)
    {
        if (_rests.TryGetValue(path, out var known)) return known;
        SceneObject? at = Owner;
        foreach (var name in path.Split('/', StringSplitOptions.RemoveEmptyEntries)) at = at?.Find(name);
        if (at is null) Log.Error($"{Owner.Path} animates {path}, which is not there");
        return _rests[path] = at is null ? null : new(at);
    }

    private static float At(Keyframe[] keys, float time)
    {
        var next = 0;
        while (next < keys.Length && keys[next].Time <= time) next++;
        if (next == 0) return keys[0].Value;
        var from = keys[next - 1];
        if (next == keys.Length) return from.Value;
        var to = keys[next];
        return from.Value + (to.Value - from.Value) * to.Ease.At((time - from.Time) / (to.Time - from.Time));
    }
}
