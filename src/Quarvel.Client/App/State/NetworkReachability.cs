/*
 * Names the ways to a network, and pairs the status before a change with the one after it.
 */
namespace Quarvel.Client.App;

public enum NetworkReachability
{
    NotReachable,
    /// <summary>
    /// GameInternetConnection never answers with this: whatever connects counts there as local
    /// area.
    /// </summary>
    ReachableViaCarrierDataNetwork,
    ReachableViaLocalAreaNetwork,
}

/// The device lost, found or changed its network.
public sealed class ConnectionStatusTrigger(NetworkReachability lastFrameStatus, NetworkReachability curStatus)
{
    public NetworkReachability lastFrameStatus { get; } = lastFrameStatus;
    public NetworkReachability curStatus { get; } = curStatus;
}
