using System.Security.Cryptography;
using System.Text;

namespace Quarvel.Server;

/// What a player's game shows to open his account. It is made for this server alone, and only its hash lies here.
internal static class AccountKey
{
    /// `certificate`: What the server has shown to the player.
    public static bool Opens(AccountRecord record, string key, string oldDevice, string certificate) => record.KeyHash == ""
        ? record.DeviceId != "" && AreSame(OldDevice.Prove(record.DeviceId, key, certificate), oldDevice)
        : AreSame(record.KeyHash, Hash(key));

    /// The key is as random as the hash is long, so it needs no salt.
    public static string Hash(string key) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(key)));

    private static bool AreSame(string one, string other) => CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(one), Encoding.UTF8.GetBytes(other));
}
