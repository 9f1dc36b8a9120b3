/*
 * Relays TCP between a loopback address picked at random and the real lobby, so that the traffic
 * of whoever connects through it can be cut or frozen. Listen accepts each connection and gives it
 * a Carry of its own, which opens a second socket to the lobby and runs one Pour for each
 * direction. Break and Hold reach these running tasks only through the shared socket list and two
 * deadlines in TickCount64 milliseconds.
 */
using System.Net;
using System.Net.Sockets;

namespace Quarvel.Server.Lab;

/// A way to a server's lobby that breaks when somebody wants it.
internal sealed class WeakLine : IDisposable
{
    private readonly IPAddress address = new([127, 2, (byte)Random.Shared.Next(1, 250), (byte)Random.Shared.Next(1, 250)]);
    private readonly IPEndPoint server;
    private readonly TcpListener door;
    private readonly List<Socket> sockets = [];
    private long closedUntil, heldUntil;

    public WeakLine(IPAddress server)
    {
        this.server = new(server, Link.LobbyPort);
        door = new(address, Link.LobbyPort);
        door.Start();
        _ = Listen();
    }

    public string Address => address.ToString();

    /// Nobody gets through before that time has passed.
    public void Break(TimeSpan closed = default)
    {
        // Set before the sockets are closed, so a client that reconnects at once already finds the
        // way shut. Without an argument the deadline is now, and only the present connections are
        // cut.
        closedUntil = Environment.TickCount64 + (long)closed.TotalMilliseconds;
        lock (sockets)
        {
            foreach (var socket in sockets)
                socket.Dispose();
            sockets.Clear();
        }
    }

    /// Nothing gets through for a while, and nobody is told why.
    public void Hold(TimeSpan time) => heldUntil = Environment.TickCount64 + (long)time.TotalMilliseconds;

    public void Dispose()
    {
        door.Dispose();
        Break();
    }

    private async Task Listen()
    {
        while (true)
            try
            {
                _ = Carry(await door.AcceptSocketAsync());
            }
            catch (Exception)
            {
                return;
            }
    }

    private async Task Carry(Socket game)
    {
        using var lobby = new Socket(SocketType.Stream, ProtocolType.Tcp);
        try
        {
            if (Environment.TickCount64 < closedUntil)
                return;
            lock (sockets)
                sockets.AddRange([game, lobby]);
            await lobby.ConnectAsync(server);
            // The first direction to end, by a close or an error, ends the pair: leaving this
            // method disposes both sockets, which stops the other Pour too.
            await Task.WhenAny(Pour(game, lobby), Pour(lobby, game));
        }
        catch (Exception failure) when (failure is SocketException or ObjectDisposedException)
        {
        }
        finally
        {
            game.Dispose();
        }
    }

    private async Task Pour(Socket from, Socket to)
    {
        var piece = new byte[8192];
        while (await from.ReceiveAsync(piece) is > 0 and var length)
        {
            // The piece already read is kept and sent late, not dropped.
            while (Environment.TickCount64 < heldUntil)
                await Task.Delay(20);
            await to.SendAsync(piece.AsMemory(0, length));
        }
    }
}
