namespace Quarvel.Client.App;

public static class GameInternetConnection
{
    private static readonly PerRun<bool> Inside = new(() => false);

    /// The server runs on this machine: it is always in reach.
    public static ref bool HasServerInside => ref Inside.Value;

    public static NetworkReachability Reachability =>
        HasServerInside || Device.IsOnline ? NetworkReachability.ReachableViaLocalAreaNetwork : NetworkReachability.NotReachable;

    /// `showToastPopup`: Tells the player when there is none.
    public static bool IsInternetAvailable(bool showToastPopup)
    {
        if (Reachability != NetworkReachability.NotReachable) return true;
        if (showToastPopup)
            Toast.Warn("TITLE_INTERNET_NOT_AVAILABLE");
        return false;
    }
}
