using System.Security.Cryptography;
using System.Text;

namespace Quarvel.Protocol;

/// Older games showed every server the same secret. With this a player proves once that he has it, without telling it:
/// the proof is worth something only to the server with that certificate, and for that key.
public static class OldDevice
{
    public static string Prove(string secret, string key, string certificate) =>
        Convert.ToHexString(HMACSHA256.HashData(Encoding.UTF8.GetBytes(secret), Encoding.UTF8.GetBytes(key + " " + certificate)));
}
