namespace Quarvel.Engine;

/// A change over time. It runs by itself from the moment it is made; everything else can be said in the same line:
/// card.ScaleTo(1.2f, 0.3f).Eased(Ease.OutBack).Delayed(0.1f).OnComplete(Land);
public abstract class Tween
{
    private readonly int _born = Time.FrameCount;
    private SceneObject? _owner;
    private Action? _onStart, _onUpdate, _onLoop, _onComplete;
    private double _time;
    private float _delay;
    private Ease _ease;
    private int _loops = 1, _round;
    private bool _backAndForth, _real, _begun;

    private protected Tween(object? target, float seconds, Ease ease = Ease.OutQuad)
    {
        (Seconds, _ease) = (seconds, ease);
        For(target);
        Tweens.Add(this);
    }

    /// What it changes; `Tweens.Kill` finds it by this or by its id.
    public object? Target { get; private set; }

    public object? Id { get; private set; }

    /// Completed or killed. `Restart` brings it back.
    public bool IsOver { get; private set; }

    /// The length of one round.
    public float Seconds { get; }

    private float FullSeconds => _delay + Seconds * Math.Max(1, _loops);
    internal bool HasBegun => _begun;
    internal bool IsEndless => _loops < 0;
    internal bool IsListed { get; set; }

    private protected bool IsBackwards => _backAndForth && (_round & 1) == 1;

    /// Belongs to this object, component or transform from now on, and ends quietly with it.
    public Tween For(object? target)
    {
        Target = target;
        _owner = target switch { SceneObject thing => thing, Component part => part.Owner, Transform place => place.Owner, _ => null };
        return this;
    }

    /// Without it most tweens run by `Ease.OutQuad`.
    public Tween Eased(Ease ease) => Set(ref _ease, ease);

    public Tween Delayed(float seconds) => Set(ref _delay, seconds);

    /// `times`: -1 for ever.
    /// `backAndForth`: Every second round runs backwards.
    public Tween Looped(int times = -1, bool backAndForth = false)
    {
        _loops = times;
        return Set(ref _backAndForth, backAndForth);
    }

    /// Runs on while the game's clock is slow or stands still.
    public Tween InRealTime() => Set(ref _real, true);

    public Tween Named(object id)
    {
        Id = id;
        return this;
    }

    /// After the delay, before the first change.
    public Tween OnStart(Action call) => Set(ref _onStart, _onStart + call);

    /// After every change.
    public Tween OnUpdate(Action call) => Set(ref _onUpdate, _onUpdate + call);

    /// After every round, the last one too.
    public Tween OnLoop(Action call) => Set(ref _onLoop, _onLoop + call);

    public Tween OnComplete(Action call) => Set(ref _onComplete, _onComplete + call);

    /// Goes back to where it first started and runs again, its delay too.
    public void Restart()
    {
        (_time, _round, IsOver) = (0, 0, false);
        if (_begun) Rewind();
        Tweens.Add(this);
    }

    /// Jumps to its end. What loops for ever has none.
    public void Complete()
    {
        if (!IsOver && _loops >= 0) Seek(FullSeconds);
    }

    public void Kill(bool complete = false)
    {
        if (complete) Complete();
        IsOver = true;
    }

    internal bool Is(object targetOrId) => ReferenceEquals(Target, targetOrId) || ReferenceEquals(_owner, targetOrId) || Equals(Id, targetOrId);

    internal void Step()
    {
        if (IsOver) return;
        if (_born != Time.FrameCount) _time += _real ? Time.UnscaledDelta : Time.Delta;
        try { Seek(_time); }
        catch (Exception failure)
        {
            Log.Error($"A tween on {Target ?? "nothing"}", failure);
            Kill();
        }
    }

    /// `time`: Since it was made, the delay included.
    private void Seek(double time)
    {
        if (IsOver) return;
        if (_owner is { IsDestroyed: true })
        {
            Kill();
            return;
        }
        var at = time - _delay;
        if (!_begun)
        {
            if (at < -Time.Grain) return;
            _begun = true;
            Begin();
            Tell(_onStart);
        }
        var rounds = Seconds > 0 ? (int)((at + Time.Grain) / Seconds) : Math.Max(1, _loops);
        while (!IsOver && _round < rounds)
        {
            Place(IsBackwards ? 0 : Seconds);
            Tell(_onUpdate);
            _round++;
            Tell(_onLoop);
            if (IsOver) return;
            if (_loops >= 0 && _round >= _loops)
            {
                IsOver = true;
                Tell(_onComplete);
                return;
            }
            if (!_backAndForth) Rewind();
        }
        if (IsOver) return;
        var into = (float)Math.Clamp(at - (double)_round * Seconds, 0, Seconds);
        Place(IsBackwards ? Seconds - into : into);
        Tell(_onUpdate);
    }

    /// Notes where it starts.
    private protected abstract void Begin();

    private protected abstract void Place(float seconds);

    private protected virtual void Rewind() => Place(0);

    private protected float Curved(float t) => _ease.At(t);

    private Tween Set<T>(ref T field, T value)
    {
        field = value;
        return this;
    }

    private static void Tell(Action? call)
    {
        try { call?.Invoke(); }
        catch (Exception failure) { Log.Error("A tween's call", failure); }
    }
}
