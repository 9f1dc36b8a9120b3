/*
 * Remembers the routines it starts, those of CallAfter too, until they are over or StopAll ends
 * them.
 */
using System.Collections;

namespace Quarvel.Engine;

/// Routines that can be stopped together and outlive whoever started them.
public sealed class Scheduler
{
    private readonly List<Routine> _routines = [];

    public Routine Run(IEnumerator steps)
    {
        _routines.RemoveAll(r => r.IsOver);
        var routine = new Routine(steps);
        // Listed before Begin, which takes the first step at once: a StopAll made in that step
        // must find it.
        _routines.Add(routine);
        return routine.Begin();
    }

    public Routine CallAfter(float seconds, Action call)
    {
        return Run(Steps());

        IEnumerator Steps()
        {
            yield return Wait.Seconds(seconds);
            call();
        }
    }

    public void StopAll()
    {
        var routines = _routines.ToArray();
        _routines.Clear();
        foreach (var routine in routines) routine.Stop();
    }
}
