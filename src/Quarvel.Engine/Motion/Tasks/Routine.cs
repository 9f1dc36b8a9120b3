/*
 * Runs an iterator over many frames, with a stack for the steps nested in it. Begin lists the
 * routine and takes its first step; after that RunFrame and RunEndOfFrame pass the listed ones to
 * Go, which checks whether the wait is over. Step then calls Advance until there is something to
 * wait for. Stop, a failure and the natural end all lead to Close, and RunFrame takes finished
 * routines off the list.
 */
using System.Collections;

namespace Quarvel.Engine;

/// Steps spread over frames: a method with `yield return`. The first step runs at once.
public sealed class Routine : IDisposable
{
    private static readonly PerRun<List<Routine>> Own = new(() => []);

    private static List<Routine> Running => Own.Value;

    private readonly Stack<IEnumerator> _steps = [];
    private Wait? _wait;
    private Routine? _other, _follower;
    /// <summary>
    /// In the unit of the wait: Wait.Frames(3) yielded in frame 10 gives 13.
    /// </summary>
    private double _due;
    private int _frame;
    private bool _stepping;

    internal Routine(IEnumerator? steps)
    {
        if (steps is null) IsOver = true;
        else _steps.Push(steps);
    }

    public bool IsOver { get; private set; }

    /// Told instead of the log.
    internal Action<Exception>? OnFailure { get; init; }

    public void Stop()
    {
        IsOver = true;
        // While a step runs, its iterator is in the middle of MoveNext, so Step closes it
        // afterwards.
        if (!_stepping) Close();
    }

    public void Dispose() => Stop();

    internal Routine Begin()
    {
        if (IsOver) return this;
        Running.Add(this);
        Step();
        return this;
    }

    internal static void RunFrame()
    {
        // Routines begun during the loop are added behind this count; they have had their first
        // step already.
        var count = Running.Count;
        for (var i = 0; i < count; i++) Running[i].Go(false);
        Running.RemoveAll(r => r.IsOver);
    }

    internal static void RunEndOfFrame()
    {
        var count = Running.Count;
        for (var i = 0; i < count; i++) Running[i].Go(true);
    }

    private void Go(bool endOfFrame)
    {
        if (IsOver || _stepping || (_wait == Wait.EndOfFrame) != endOfFrame) return;
        try
        {
            // One step a frame at most from here. Without a wait the comparison is null == false,
            // which holds nobody up.
            if (!endOfFrame && (_frame == Time.FrameCount || _wait?.IsOver(_due) == false || _other is { IsOver: false })) return;
        }
        catch (Exception failure)
        {
            Fail(failure);
            return;
        }
        Step();
    }

    private void Step()
    {
        (_wait, _other, _frame) = (null, null, Time.FrameCount);
        _stepping = true;
        try
        {
            while (!IsOver && !Advance()) { }
        }
        catch (Exception failure)
        {
            Fail(failure);
        }
        _stepping = false;
        if (!IsOver) return;
        Close();
        // Who waits for this one goes on in the same frame, unless it has moved on. After a Stop
        // from outside, Go finds out instead.
        if (_follower is { IsOver: false } follower && follower._other == this) follower.Step();
    }

    /// True when there is something to wait for.
    private bool Advance()
    {
        var steps = _steps.Peek();
        if (!steps.MoveNext())
        {
            _steps.Pop();
            (steps as IDisposable)?.Dispose();
            // The outer steps go on at once, without losing a frame; `|=` keeps a Stop that was
            // made meanwhile.
            IsOver |= _steps.Count == 0;
            return false;
        }
        switch (steps.Current)
        {
            case null: return true;
            case IEnumerator inner:
                _steps.Push(inner);
                return false;
            case Routine other:
                (_other, other._follower) = (other, this);
                // A routine that is over already costs no frame.
                return !other.IsOver;
            case Wait wait:
                (_wait, _due) = (wait, wait.Begin());
                return true;
            default: throw new InvalidOperationException($"A routine cannot wait for a {steps.Current.GetType().Name}.");
        }
    }

    private void Fail(Exception failure)
    {
        IsOver = true;
        Close();
        if (OnFailure is not null) OnFailure(failure);
        else Log.Error("A routine stopped", failure);
    }

    /// Runs the routine's own finally blocks.
    private void Close()
    {
        // Innermost first, each with its own catch, so that one failing end does not keep the
        // others from running.
        while (_steps.TryPop(out var steps))
        {
            try { (steps as IDisposable)?.Dispose(); }
            catch (Exception failure) { Log.Error("A routine's end", failure); }
        }
    }
}
