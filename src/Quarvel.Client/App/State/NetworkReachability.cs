namespace Quarvel.Client.App;

public enum NetworkReachability
{
    NotReachable,
    ReachableViaCarrierDataNetwork,
    ReachableViaLocalAreaNetwork,
}

/// <summary>The device lost, found or changed its network.</summary>
public sealed class ConnectionStatusTrigger(NetworkReachability lastFrameStatus, NetworkReachability curStatus)
{
    public NetworkReachability lastFrameStatus { get; } = lastFrameStatus;
    public NetworkReachability curStatus { get; } = curStatus;
}
