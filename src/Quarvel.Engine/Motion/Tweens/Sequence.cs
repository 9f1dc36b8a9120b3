/*
 * Lays parts out on a time line and plays them by its own clock. Insert, CallAt and Wait place
 * them and stretch Seconds; Place then moves the line to a new moment, through Forth or, in a
 * backwards round, through Back. Both rely on the order by start that Add keeps, and on IsDone,
 * which tells what has been played out.
 */
namespace Quarvel.Engine;

/// Tweens and calls on one time line. Each part has its own ease and delay: say these before the part is put in.
public sealed class Sequence() : Tween(null, 0)
{
    private readonly List<Part> _parts = [];
    private float _lastStart, _now;

    /// After everything so far.
    public Sequence Append(Tween tween) => Insert(Seconds, tween);

    /// Together with what was appended last.
    public Sequence Join(Tween tween) => Insert(_lastStart, tween);

    public Sequence Insert(float at, Tween tween)
    {
        tween.IsNested = true;
        _lastStart = at;
        Add(new(at, tween, null));
        // Delay and rounds count in; a tween that loops for ever counts as one round.
        Seconds = Math.Max(Seconds, at + tween.FullSeconds);
        return this;
    }

    /// Calls it after everything so far.
    public Sequence Call(Action call) => CallAt(Seconds, call);

    public Sequence CallAt(float at, Action call)
    {
        Add(new(at, null, call));
        Seconds = Math.Max(Seconds, at);
        return this;
    }

    public Sequence Wait(float seconds)
    {
        // A Join after this starts with the pause, an Append after it: from 2, Wait(1) gives 2 and
        // 3.
        _lastStart = Seconds;
        Seconds += seconds;
        return this;
    }

    private void Add(Part part)
    {
        // Parts with the same start stay in the order in which they were added.
        var after = _parts.FindIndex(p => p.At > part.At);
        _parts.Insert(after < 0 ? _parts.Count : after, part);
    }

    private protected override void Begin() { }

    private protected override void Place(float seconds)
    {
        var (before, now) = (_now, _now = seconds);
        if (IsBackwards) Back(before, now);
        else Forth(now);
    }

    private protected override void Rewind()
    {
        _now = 0;
        // From the last to the first, so that among parts that move the same thing the earliest is
        // reset last.
        for (var i = _parts.Count - 1; i >= 0; i--)
        {
            _parts[i].IsDone = false;
            _parts[i].Tween?.Reset();
        }
    }

    private void Forth(float now)
    {
        for (var i = 0; i < _parts.Count && !IsOver; i++)
        {
            var part = _parts[i];
            if (part.IsDone || now < part.At - Time.Grain) continue;
            if (part.Tween is { } tween)
            {
                tween.Seek(now - part.At);
                part.IsDone = tween.IsOver;
                continue;
            }
            // Marked before the call, so that a call which completes the sequence does not come
            // round to itself again.
            part.IsDone = true;
            part.Call!();
        }
    }

    private void Back(float before, float now)
    {
        for (var i = _parts.Count - 1; i >= 0 && !IsOver; i--)
        {
            var part = _parts[i];
            if (part.At > before) continue;
            if (part.Tween is { } tween)
            {
                // Still beyond its end, so nothing of it changes yet. A part from 1 to 3 is left
                // alone at 3.5; at 2.5 it is reset and sought to 1.5.
                if (now >= part.At + tween.FullSeconds - Time.Grain) continue;
                tween.Reset();
                part.IsDone = false;
                if (now > part.At) tween.Seek(now - part.At);
            }
            else if (part.IsDone && now <= part.At)
            {
                // Calls are made on the way back too, and the cleared mark lets the next forward
                // round make them again.
                part.IsDone = false;
                part.Call!();
            }
        }
    }

    /// <summary>
    /// Holds either a tween or a call, never both.
    /// </summary>
    private sealed record Part(float At, Tween? Tween, Action? Call)
    {
        public bool IsDone { get; set; }
    }
}
