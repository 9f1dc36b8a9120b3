using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Quarvel.Server;

/// Clients ask by HTTP where the server is, on the port of the lobby. It can't know what leads here through routers and clouds,
/// so the answer is what they have just used, or what the operator calls this one among several.
internal static class AddressDesk
{
    private const int LongestRequest = 2048;

    /// False when the caller doesn't speak HTTP; nothing is read then.
    public static async Task<bool> Answer(Socket socket, ServerOptions options, CancellationToken stop)
    {
        var start = new byte[4];
        var length = await socket.ReceiveAsync(start, SocketFlags.Peek, stop);
        if (!start.AsSpan(0, length).SequenceEqual("GET "u8))
            return false;
        var lines = await Read(socket, stop);
        var isKnown = lines[0].StartsWith("GET /getip?ver=", StringComparison.Ordinal) || lines[0].StartsWith("GET /qvl/ip/", StringComparison.Ordinal);
        var body = isKnown ? options.OwnName ?? UsedName(lines) ?? ((IPEndPoint)socket.LocalEndPoint!).Address.MapToIPv4().ToString() : "";
        await socket.SendAsync(Encoding.ASCII.GetBytes(
            $"HTTP/1.1 {(isKnown ? "200 OK" : "404 Not Found")}\r\nContent-Type: text/plain\r\nContent-Length: {body.Length}\r\nConnection: close\r\n\r\n{body}"), stop);
        return true;
    }

    private static async Task<string[]> Read(Socket socket, CancellationToken stop)
    {
        var request = new byte[LongestRequest];
        var length = 0;
        for (var read = 1; read > 0 && !request.AsSpan(0, length).EndsWith("\r\n\r\n"u8); length += read)
            read = await socket.ReceiveAsync(request.AsMemory(length), stop);
        return Encoding.ASCII.GetString(request, 0, length).Split("\r\n");
    }

    private static string? UsedName(string[] lines)
    {
        const string Host = "Host:";
        var host = Array.Find(lines, line => line.StartsWith(Host, StringComparison.OrdinalIgnoreCase))?[Host.Length..].Trim();
        return Uri.TryCreate("http://" + host, UriKind.Absolute, out var used) && used.HostNameType != UriHostNameType.Unknown ? used.IdnHost : null;
    }
}
