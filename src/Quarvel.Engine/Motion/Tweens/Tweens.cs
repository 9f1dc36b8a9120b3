/*
 * Keeps the list of running tweens and moves them on. Add lists a tween once, Run steps the listed
 * ones and then drops those that are over, and Kill only ends tweens and leaves their removal to
 * Run. Until then a finished tween is still in the list, which is why the queries test IsOver.
 */
using System.Numerics;

namespace Quarvel.Engine;

/// All tweens that run.
public static class Tweens
{
    private static readonly PerRun<List<Tween>> Own = new(() => []);

    private static List<Tween> Running => Own.Value;

    public static int Count => Running.Count(t => !t.IsOver);

    /// Something is on its way; what only sways for ever doesn't count.
    public static bool AreLeading => Running.Exists(t => !t.IsOver && !t.IsEndless);

    public static Tween Value(float from, float to, float seconds, Action<float> set) => Make(from, to, seconds, set, ValueKinds.Float);
    /// Jumps from one whole number to the next.
    public static Tween Whole(int from, int to, float seconds, Action<int> set) => Make(from, to, seconds, set, ValueKinds.Int);
    public static Tween Value(Vector2 from, Vector2 to, float seconds, Action<Vector2> set) => Make(from, to, seconds, set, ValueKinds.Vector2);
    public static Tween Value(Vector3 from, Vector3 to, float seconds, Action<Vector3> set) => Make(from, to, seconds, set, ValueKinds.Vector3);

    /// `targetOrId`: Also an object: then the tweens of all its components go.
    /// `complete`: Jump to their ends first.
    public static void Kill(object targetOrId, bool complete = false)
    {
        // Ending a tween may run code that changes the list, so the index is checked again before
        // each use.
        for (var i = Running.Count - 1; i >= 0; i--)
            if (i < Running.Count && Running[i] is { IsOver: false } tween && tween.Is(targetOrId)) tween.Kill(complete);
    }

    internal static void Add(Tween tween)
    {
        if (tween.IsListed) return;
        tween.IsListed = true;
        Running.Add(tween);
    }

    internal static void EndSwing(ISwing next)
    {
        // Ends other swings of the same thing at their end values; those that haven't begun are
        // left alone.
        for (var i = 0; i < Running.Count; i++)
            if (Running[i] is ISwing swing && swing != next && swing.Swung == next.Swung && Running[i].HasBegun) Running[i].Kill(complete: true);
    }

    internal static void Run()
    {
        // Tweens added during a step wait for the next run, as the count is taken before.
        var count = Running.Count;
        for (var i = 0; i < count; i++) Running[i].Step();
        Running.RemoveAll(Left);

        static bool Left(Tween tween)
        {
            if (!tween.IsOver) return false;
            // Lets Add list the same tween again if it is restarted later.
            tween.IsListed = false;
            return true;
        }
    }

    /// <summary>
    /// The callback itself is the subject, and no target is given.
    /// </summary>
    private static Tween Make<T>(T from, T to, float seconds, Action<T> set, ValueKind<T> kind) =>
        new ValueTween<Action<T>, T>(set, null, _ => from, (call, value) => call(value), to, seconds, kind);
}
