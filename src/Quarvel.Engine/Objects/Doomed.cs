namespace Quarvel.Engine;

/// What was destroyed in this frame and goes at its end.
internal static class Doomed
{
    private static readonly PerRun<List<SceneObject>> Own = new(() => []);

    private static List<SceneObject> Waiting => Own.Value;

    public static void Add(SceneObject thing) => Waiting.Add(thing);

    public static void Go()
    {
        for (var i = 0; i < Waiting.Count; i++) Waiting[i].DestroyNow();
        Waiting.Clear();
    }
}
