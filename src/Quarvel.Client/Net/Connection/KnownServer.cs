using System.Net;
using Quarvel.Client.App;

namespace Quarvel.Client.Net;

/// What the game keeps of the server that the player has named. All on this machine count as one.
public static class KnownServer
{
    /// By which the game knows it again; "" before the first visit, and for a server on this machine.
    public static string Certificate
    {
        get => Get("certificate");
        set => Set("certificate", value);
    }

    private static string Place
    {
        get
        {
            var name = ServerLine.Now.Name;
            return name == "localhost" || (IPAddress.TryParse(name, out var address) && IPAddress.IsLoopback(address)) ? "here" : name.ToLowerInvariant();
        }
    }

    private static string Get(string what) => Identity.Get($"{what}@{Place}");

    private static void Set(string what, string value)
    {
        if (Get(what) != value) Identity.Set($"{what}@{Place}", value);
    }
}
