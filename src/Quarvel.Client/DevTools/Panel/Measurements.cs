using System.Collections;
using System.Diagnostics;
using System.Net.NetworkInformation;
using Quarvel.Client.App;

namespace Quarvel.Client.DevTools;

/// What this machine and its line can do, told in the log.
internal static class Measurements
{
    private const string KnownToAll = "one.one.one.one";
    private const int Copies = 100, LongestEcho = 1600;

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
        var echo = Task.Run(() => Echo(address));
        yield return Wait.Until(() => echo.IsCompleted);
        LogMessage.Log($"{who} ping time = {echo.Result}");
    }

    /// Some systems need a right for it that games don't have.
    private static async Task<int> Echo(string address)
    {
        try
        {
            using var ping = new Ping();
            var reply = await ping.SendPingAsync(address, LongestEcho);
            return reply.Status == IPStatus.Success ? (int)reply.RoundtripTime : -1;
        }
        catch (Exception failure) when (failure is PingException or PlatformNotSupportedException)
        {
            return -1;
        }
    }
}
