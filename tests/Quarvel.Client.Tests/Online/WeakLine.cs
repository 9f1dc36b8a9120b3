using System.Net;
using System.Net.Sockets;

namespace Quarvel.Client.Tests;

/// A way to a server that breaks when the test wants it.
internal sealed class WeakLine : IDisposable
{
    private const int LobbyPort = 4530;

    private readonly IPAddress _address = new([127, 2, (byte)Random.Shared.Next(1, 250), (byte)Random.Shared.Next(1, 250)]);
    private readonly IPEndPoint _server;
    private readonly TcpListener _door;
    private readonly List<Socket> _sockets = [];

    public WeakLine(ServerForGames server)
    {
        _server = new(IPAddress.Parse(server.Address), LobbyPort);
        _door = new(_address, LobbyPort);
        _door.Start();
        _ = Listen();
    }

    public string Address => _address.ToString();

    public void Break()
    {
        lock (_sockets)
        {
            foreach (var socket in _sockets) socket.Dispose();
            _sockets.Clear();
        }
    }

    public void Dispose()
    {
        _door.Dispose();
        Break();
    }

    private async Task Listen()
    {
        while (true)
        {
            try
            {
                _ = Carry(await _door.AcceptSocketAsync());
            }
            catch (Exception)
            {
                return;
            }
        }
    }

    private async Task Carry(Socket game)
    {
        try
        {
            var server = new Socket(SocketType.Stream, ProtocolType.Tcp);
            lock (_sockets) _sockets.AddRange([game, server]);
            await server.ConnectAsync(_server);
            await Task.WhenAny(Pour(game, server), Pour(server, game));
            game.Dispose();
            server.Dispose();
        }
        catch (Exception failure) when (failure is SocketException or ObjectDisposedException)
        {
            game.Dispose();
        }
    }

    private static async Task Pour(Socket from, Socket to)
    {
        var piece = new byte[8192];
        while (await from.ReceiveAsync(piece) is > 0 and var length) await to.SendAsync(piece.AsMemory(0, length));
    }
}
