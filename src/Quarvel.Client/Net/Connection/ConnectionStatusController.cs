using Quarvel.Client.App;

namespace Quarvel.Client.Net;

public enum ConnectionType { TCP, UDP }

/// How long a message takes to the server and back, in milliseconds; below 0 while nobody knows.
public readonly record struct ConnectionPingTrigger(ConnectionType type, int ping);

/// Watches the device's network, and tells how quick the ways to both servers are.
public sealed class ConnectionStatusController : PersistentSingleton<ConnectionStatusController>
{
    private const float checkConnectDelay = 0.5f, checkPingDelay = 1.6f;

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
        MessageBus.Publish(new ConnectionPingTrigger(ConnectionType.UDP, ServerLine.Now.BattlePing));
        MessageBus.Publish(new ConnectionPingTrigger(ConnectionType.TCP, ServerLine.Now.Ping));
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
}
