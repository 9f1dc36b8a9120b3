using System.Net;
using System.Security.Cryptography;
using Quarvel.Client.App;

namespace Quarvel.Client.Net;

/// What the game keeps of the server that the player has named. All on this machine count as one.
public static class KnownServer
{
    private const string Nobody = "nobody", Shown = "certificate@";

    /// By which the game knows it again; "" before the first visit, and for a server on this machine.
    public static string Certificate => Get("certificate");

    /// Who the player is there. Older games had one id for all servers.
    public static string UserId
    {
        get => Get("user") switch { "" => Identity.Get("USERID"), Nobody => "", var id => id };
        set
        {
            foreach (var place in PlacesOf(Certificate).Where(place => Identity.Get("key@" + place) == Key)) Set("user", value, place);
            Set("user", value);
        }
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

    /// The server has shown itself. Whoever has an account there from another address goes on with it.
    public static void Meet(string certificate)
    {
        if (Certificate == "" && PlacesOf(certificate).FirstOrDefault(place => Identity.Get("user@" + place) != "") is { } known) Copy(known, Place);
        Set("certificate", certificate);
    }

    /// Another server may have taken this address. The account at the old one waits under its certificate.
    public static void Doubt()
    {
        if (Certificate is not { Length: > 0 } old) return;
        Copy(Place, old);
        Set("certificate", old, old);
        Set("certificate", "");
    }

    /// The player begins anew there.
    public static void ForgetAccount() => UserId = Nobody;

    /// On this machine.
    public static bool IsHere => ServerLine.Now.Name is var name && (name == "localhost" || (IPAddress.TryParse(name, out var address) && IPAddress.IsLoopback(address)));

    public static string Place => IsHere ? "here" : ServerLine.Now.Name.ToLowerInvariant();

    private static IEnumerable<string> PlacesOf(string certificate) =>
        certificate == "" ? [] : Identity.Find(Shown).Where(key => Identity.Get(key) == certificate).Select(key => key[Shown.Length..]);

    private static void Copy(string from, string to)
    {
        foreach (var what in new[] { "user", "key" }) Set(what, Identity.Get($"{what}@{from}"), to);
    }

    private static string Get(string what) => Identity.Get($"{what}@{Place}");

    private static void Set(string what, string value, string? place = null)
    {
        var key = $"{what}@{place ?? Place}";
        if (Identity.Get(key) != value) Identity.Set(key, value);
    }
}
