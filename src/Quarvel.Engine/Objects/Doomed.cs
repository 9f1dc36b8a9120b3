namespace Quarvel.Engine;

/// What was destroyed in this frame and goes at its end.
internal static class Doomed
{
    private static readonly PerRun<List<object>> Own = new(() => []);

    private static List<object> Waiting => Own.Value;

    public static void Add(object thing) => Waiting.Add(thing);

    public static void Go()
    {
        for (var i = 0; i < Waiting.Count; i++)
        {
            if (Waiting[i] is SceneObject whole) whole.DestroyNow();
            else ((Component)Waiting[i]).Die();
        }
        Waiting.Clear();
    }
}
