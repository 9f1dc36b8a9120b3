namespace Quarvel.Tests;

/// A whole server on ports of its own, with a folder that goes when the test ends.
internal sealed class TestServer : IAsyncDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("quarvel-server").FullName;
    private GameServer server = null!;
    private TimeProvider clock = TimeProvider.System;

    public int TcpPort => server.TcpPort;
    public int UdpPort => server.UdpPort;

    /// Battles run `speed` times as fast as for players.
    public static async Task<TestServer> Start(double speed = 1)
    {
        var test = new TestServer { clock = new ScaledClock(() => speed) };
        await test.Open(0);
        return test;
    }

    /// Ends the server and starts another one on the same data and port.
    public async Task Restart()
    {
        var port = server.TcpPort;
        await server.DisposeAsync();
        await Open(port);
    }

    public async ValueTask DisposeAsync()
    {
        await server.DisposeAsync();
        Directory.Delete(folder, true);
    }

    private Task Open(int port)
    {
        server = new(new() { Folder = folder, TcpPort = port, UdpPort = 0, Clock = clock });
        return server.Ready;
    }
}
