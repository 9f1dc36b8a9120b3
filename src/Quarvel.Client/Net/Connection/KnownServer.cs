using System.Net;
using System.Security.Cryptography;
using Quarvel.Client.App;

namespace Quarvel.Client.Net;

/// What the game keeps of the server that the player has named. All on this machine count as one.
public static class KnownServer
{
    private const string Nobody = "nobody";

    /// By which the game knows it again; "" before the first visit, and for a server on this machine.
    public static string Certificate
    {
        get => Get("certificate");
        set => Set("certificate", value);
    }

    /// Who the player is there. Older games had one id for all servers.
    public static string UserId
    {
        get => Get("user") switch { "" => Identity.Get("USERID"), Nobody => "", var id => id };
        set => Set("user", value);
    }

    /// Opens his account there, and nothing anywhere else.
    public static string Key
    {
        get
        {
            if (Get("key") == "") Set("key", Convert.ToHexString(RandomNumberGenerator.GetBytes(32)));
            return Get("key");
        }
        set => Set("key", value);
    }

    /// For a server that the player has last visited with an older game.
    public static string OldProof => Identity.Get("device_id") is { Length: > 0 } secret ? OldDevice.Prove(secret, Key, Certificate) : "";

    /// The player begins anew there.
    public static void ForgetAccount() => UserId = Nobody;

    /// On this machine.
    public static bool IsHere => ServerLine.Now.Name is var name && (name == "localhost" || (IPAddress.TryParse(name, out var address) && IPAddress.IsLoopback(address)));

    public static string Place => IsHere ? "here" : ServerLine.Now.Name.ToLowerInvariant();

    private static string Get(string what) => Identity.Get($"{what}@{Place}");

    private static void Set(string what, string value)
    {
        if (Get(what) != value) Identity.Set($"{what}@{Place}", value);
    }
}
