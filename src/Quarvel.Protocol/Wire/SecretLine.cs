using System.Net;
using System.Net.Security;
using System.Net.Sockets;
using System.Security.Authentication;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Quarvel.Protocol;

/// A line that leaves the machine is encrypted, one that stays on it is not.
public static class SecretLine
{
    /// So begins whoever encrypts. A frame would be longer than any.
    public static bool IsEncrypted(ReadOnlySpan<byte> start) => start is [22, 3, > 0, ..];

    public static bool StaysHere(Socket socket)
    {
        var other = ((IPEndPoint)socket.RemoteEndPoint!).Address;
        return IPAddress.IsLoopback(other.IsIPv4MappedToIPv6 ? other.MapToIPv4() : other);
    }

    /// Who has encrypted once goes on so, wherever the server seems to be now.
    internal static bool IsNeeded(Socket socket, Session session) => session.Certificate != "" || !StaysHere(socket);

    /// By which a game knows a server again.
    public static string Fingerprint(X509Certificate certificate) => Convert.ToHexString(SHA256.HashData(certificate.GetRawCertData()));

    /// Throws `AuthenticationException` when the server shows another certificate than the session knows.
    /// The first one is believed, and one that the system trusts for the server's name always.
    internal static async Task<Stream> Open(Stream line, string host, Session session, CancellationToken stop)
    {
        var (shown, isKnown) = ("", true);
        var secret = new SslStream(line);
        try
        {
            await secret.AuthenticateAsClientAsync(new SslClientAuthenticationOptions
            {
                TargetHost = session.ServerName is { Length: > 0 } name ? name : host,
                RemoteCertificateValidationCallback = (_, certificate, _, errors) =>
                {
                    shown = certificate is null ? "" : Fingerprint(certificate);
                    return isKnown = errors == SslPolicyErrors.None || session.Certificate == "" || session.Certificate == shown;
                },
            }, stop);
        }
        catch (Exception failure)
        {
            await secret.DisposeAsync();
            if (failure is AuthenticationException && isKnown)
                throw new IOException(failure.Message);
            throw;
        }
        session.Certificate = shown;
        return secret;
    }
}
