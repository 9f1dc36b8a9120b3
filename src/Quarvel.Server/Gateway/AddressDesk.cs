using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Quarvel.Server;

/// Clients ask by HTTP where the server is, on the port of the lobby: the answer is where they found it.
internal static class AddressDesk
{
    /// False when the caller doesn't speak HTTP; nothing is read then.
    public static async Task<bool> Answer(Socket socket, CancellationToken stop)
    {
        var start = new byte[4];
        var length = await socket.ReceiveAsync(start, SocketFlags.Peek, stop);
        if (!start.AsSpan(0, length).SequenceEqual("GET "u8))
            return false;
        var request = new byte[2048];
        var line = Encoding.ASCII.GetString(request, 0, await socket.ReceiveAsync(request, stop));
        var isKnown = line.StartsWith("GET /getip?ver=", StringComparison.Ordinal) || line.StartsWith("GET /qvl/ip/", StringComparison.Ordinal);
        var body = isKnown ? ((IPEndPoint)socket.LocalEndPoint!).Address.MapToIPv4().ToString() : "";
        await socket.SendAsync(Encoding.ASCII.GetBytes(
            $"HTTP/1.1 {(isKnown ? "200 OK" : "404 Not Found")}\r\nContent-Type: text/plain\r\nContent-Length: {body.Length}\r\nConnection: close\r\n\r\n{body}"), stop);
        return true;
    }
}
