/*
 * Adds up the frames and their times and writes them to the log as one line. OnUpdate gathers,
 * Tell writes and Begin starts a new span.
 */
using System.Collections;
using Quarvel.Client.App;
using Quarvel.Engine;

namespace Quarvel.Desktop.TestScenes;

/// Tells in the log what the frames cost, every two seconds or when a script asks.
internal sealed class FrameMeter : PersistentSingleton<FrameMeter>
{
    /// <summary>
    /// In seconds. A frame counts as a stutter above 33 ms, about the length of two at 60 a second.
    /// </summary>
    private const double Span = 2, Stutter = 0.033;

    private double _since, _last, _worked, _worst, _longest;
    private int _frames, _stutters;
    private bool _isAsked;

    /// A script's step `measure NAME`: the frames since the last one.
    public static IEnumerator Measure(ScriptLine line)
    {
        var name = line.Word("A name");
        line.End();
        // Nothing sets this back: after the first question the reports every two seconds stop, so
        // that they don't cut a script's span short.
        Instance._isAsked = true;
        Instance.Tell(name);
        yield break;
    }

    protected override void OnStart() => Begin();

    protected override void OnUpdate()
    {
        _frames++;
        _worked += Device.WorkTime;
        _worst = Math.Max(_worst, Device.WorkTime);
        var took = Time.Passed - _last;
        _last = Time.Passed;
        _longest = Math.Max(_longest, took);
        if (took > Stutter) _stutters++;
        if (!_isAsked && _last - _since > Span) Tell("the scene");
    }

    private void Tell(string name)
    {
        // Without a frame the average would divide by zero, so nothing is written and only the
        // span starts anew.
        if (_frames > 0)
            Log.Info($"{name}: {_frames / (Time.Passed - _since):0} frames a second, {_worked / _frames * 1000:0.0} ms of work in each and {_worst * 1000:0} in the worst; the longest took {_longest * 1000:0} ms, {_stutters} more than {Stutter * 1000:0}; {Environment.WorkingSet >> 20} MB");
        Begin();
    }

    private void Begin()
    {
        (_frames, _stutters, _worked, _worst, _longest) = (0, 0, 0, 0, 0);
        _since = _last = Time.Passed;
    }
}
