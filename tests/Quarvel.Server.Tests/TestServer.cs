namespace Quarvel.Tests;

/// A whole server on ports of its own, with a folder that goes when the test ends.
internal sealed class TestServer : IAsyncDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("quarvel-server").FullName;
    private GameServer server = null!;

    public int TcpPort => server.TcpPort;
    public int UdpPort => server.UdpPort;

    public static async Task<TestServer> Start()
    {
        var test = new TestServer();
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
        server = new(new() { Folder = folder, TcpPort = port, UdpPort = 0 });
        return server.Ready;
    }
}
