using System.Collections;
using System.Diagnostics;
using Quarvel.Client.App;
using Quarvel.Client.Net;

namespace Quarvel.Client.DevTools;

/// What this machine and its line can do, told in the log.
internal static class Measurements
{
    private const string KnownToAll = "one.one.one.one";
    private const int Copies = 100;

    /// Whether the line is slow or the server.
    public static void Ping()
    {
        var tasks = GameSingleton.Instance.GetCommonTiming();
        tasks.Run(Ping("gamesService", KnownToAll));
        tasks.Run(Ping("my server", ServerLine.Now.Address));
    }

    /// `card`: Whose figure is made a hundred times.
    public static void GetBenchMarkPoint(int card)
    {
        if (Templates.Find(GameSingleton.Instance.VisualDatabaseManager.GetArtTroopPrefabPath(card)) is not { } template) return;
        var clock = Stopwatch.StartNew();
        var copies = Enumerable.Range(0, Copies).Select(_ => template()).OfType<SceneObject>().ToArray();
        foreach (var copy in copies)
        {
            copy.Transform.Position = new(10, 10, 10);
            copy.Enter();
        }
        foreach (var copy in copies) copy.Destroy();
        LogMessage.Log($"Current FPS {1 / Time.UnscaledDelta:0}, {copies.Length} of {card} took {clock.Elapsed.TotalMilliseconds:0.0} ms");
    }

    private static IEnumerator Ping(string who, string address)
    {
        var echo = Task.Run(() => ConnectionStatusController.Echo(address));
        yield return Wait.Until(() => echo.IsCompleted);
        LogMessage.Log($"{who} ping time = {echo.Result}");
    }
}
