using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;
using Microsoft.Data.Sqlite;
using Npgsql;

namespace Quarvel.Server;

/// Why a server doesn't start, in a sentence for whoever runs it.
public static class StartMistake
{
    /// Null when he can't help it.
    public static string? Explain(Exception failure) => failure switch
    {
        PostgresException refusal => "The database refuses: " + refusal.MessageText + ".",
        NpgsqlException or TimeoutException => "The database can't be reached: " + failure.Message + ".",
        SqliteException => "The accounts can't be opened: " + failure.Message,
        DamagedConnectionException or ClusterException => failure.Message,
        CryptographicException => "The certificate can't be used: " + failure.Message,
        FileNotFoundException => failure.Message,
        IOException or UnauthorizedAccessException => "The folder can't be used: " + failure.Message,
        _ => null,
    };
}

/// Without the text itself: it holds a password.
internal sealed class DamagedConnectionException() : Exception("The database's connection text can't be read; write it like Host=127.0.0.1;Database=quarvel;Username=quarvel;Password=…");

/// The other servers wouldn't find this one.
internal sealed class ClusterException(IPEndPoint place, string why) : Exception($"--cluster must name this machine's own address in your network and a free port, not {place}: {why}")
{
    public static void ThrowIfForeign(IPEndPoint place)
    {
        if (place.Address.Equals(IPAddress.Any) || place.Address.Equals(IPAddress.IPv6Any))
            throw new ClusterException(place, "the others need one address");
        try
        {
            using var door = new Socket(place.AddressFamily, SocketType.Stream, ProtocolType.Tcp);
            door.Bind(place);
        }
        catch (SocketException refusal)
        {
            throw new ClusterException(place, refusal.Message);
        }
    }
}
