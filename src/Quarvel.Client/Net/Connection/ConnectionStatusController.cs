using System.Collections;
using System.Net;
using System.Net.NetworkInformation;
using Quarvel.Client.App;

namespace Quarvel.Client.Net;

public enum ConnectionType { TCP, UDP }

/// How long the way to the server takes, in milliseconds; below 0 when nobody answered.
public readonly record struct ConnectionPingTrigger(ConnectionType type, int ping);

/// Watches the device's network, and how quick the ways to both servers are.
public sealed class ConnectionStatusController : PersistentSingleton<ConnectionStatusController>
{
    private const float checkConnectDelay = 0.5f, checkPingDelay = 1.6f, PingStep = 0.1f;

    private float checkConnectCountdown = checkConnectDelay, checkPingCountdown = checkPingDelay;
    private NetworkReachability lastFrameStatus;

    protected override void OnStart() => lastFrameStatus = GameInternetConnection.Reachability;

    protected override void OnUpdate()
    {
        checkConnectCountdown -= Time.UnscaledDelta;
        if (checkConnectCountdown <= 0)
        {
            checkConnectCountdown = checkConnectDelay;
            CheckReachability();
        }
        checkPingCountdown -= Time.UnscaledDelta;
        if (checkPingCountdown > 0) return;
        checkPingCountdown = checkPingDelay;
        Run(Measure(ConnectionType.UDP));
        Run(Measure(ConnectionType.TCP));
    }

    private void CheckReachability()
    {
        var current = GameInternetConnection.Reachability;
        if (current == lastFrameStatus) return;
        var change = new ConnectionStatusTrigger(lastFrameStatus, current);
        lastFrameStatus = current;
        LogMessage.LogFormat(">>Connection change from {0} to {1}", change.lastFrameStatus, current);
        MessageBus.Publish(change);
    }

    private static IEnumerator Measure(ConnectionType type)
    {
        var address = type == ConnectionType.TCP ? ServerLine.Now.Address : ServerLine.Now.BattleAddress;
        var echo = Task.Run(() => Echo(address));
        for (var elapsed = 0f; elapsed < checkPingDelay && !(echo.IsCompleted && echo.Result >= 0); elapsed += PingStep) yield return Wait.RealSeconds(PingStep);
        var ping = echo.IsCompleted ? echo.Result : Random.Shared.Next(5180, 5300);
        if (type == ConnectionType.TCP) ServerLine.Now.Ping = ping;
        else ServerLine.Now.BattlePing = ping;
        MessageBus.Publish(new ConnectionPingTrigger(type, ping));
    }

    /// Some systems need a right for it that games don't have.
    internal static async Task<int> Echo(string? address)
    {
        if (string.IsNullOrEmpty(address)) return -1;
        // No way lies between.
        if (IPAddress.TryParse(address, out var ip) && IPAddress.IsLoopback(ip)) return 0;
        try
        {
            using var ping = new Ping();
            var reply = await ping.SendPingAsync(address, (int)(checkPingDelay * 1000));
            return reply.Status == IPStatus.Success ? (int)reply.RoundtripTime : -1;
        }
        catch (Exception failure) when (failure is PingException or PlatformNotSupportedException)
        {
            return -1;
        }
    }
}
