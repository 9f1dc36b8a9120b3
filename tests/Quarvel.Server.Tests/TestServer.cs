using System.Net;
using Microsoft.Data.Sqlite;

namespace Quarvel.Tests;

/// A whole server on ports of its own, with a folder that goes when the test ends.
internal sealed class TestServer : IAsyncDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("quarvel-server").FullName;
    private GameServer server = null!;
    private ScaledClock clock = new(() => 1);
    private string? database;
    private string? certificate;
    private IPAddress address = IPAddress.Loopback;
    private int number;
    private bool isForDevelopers = true;

    public string Address => address.ToString();
    public int TcpPort => server.TcpPort;
    public int UdpPort => server.UdpPort;
    public bool HasPlayers => server.HasPlayers;
    public bool HasBattles => server.HasBattles;

    public DateTime Now => clock.GetUtcNow().UtcDateTime;

    /// So many times as fast as for players battles run. A busy machine needs a moment until its players are ready.
    public double Speed { get; set; } = 4;

    /// Players of developers may give up a battle.
    /// `address`: Where players from elsewhere reach it.
    public static async Task<TestServer> Start(bool isForDevelopers = true, IPAddress? address = null, string? certificate = null)
    {
        var test = new TestServer { isForDevelopers = isForDevelopers, address = address ?? IPAddress.Loopback, certificate = certificate };
        test.clock = new(() => test.Speed, ScaledClock.OrdinaryDay);
        await test.Open(0);
        return test;
    }

    /// One of several that share a database.
    public static async Task<TestServer> Join(string database, int number)
    {
        var test = new TestServer { database = database, number = number, address = new([127, 0, 0, (byte)(1 + number)]) };
        await test.Open(0);
        return test;
    }

    public void Pass(TimeSpan time) => clock.Pass(time);

    public Task<string> GetFingerprint() => server.GetFingerprint();

    public Task Announce(int minutes, string absence) => server.Announce(minutes, absence);

    /// They forget what isn't stored, as when their server has died.
    public async Task MoveAccounts() => await (await server.Get<IGrainFactory>()).GetGrain<IManagementGrain>(0).ForceActivationCollection(TimeSpan.Zero);

    /// Ends the server and starts another one on the same data and port.
    public async Task Restart(Func<Task>? meanwhile = null)
    {
        var port = server.TcpPort;
        await server.DisposeAsync();
        await (meanwhile?.Invoke() ?? Task.CompletedTask);
        await Open(port);
    }

    /// Whatever somebody finds who may read its files.
    public string[] Files => Directory.GetFiles(folder);

    /// From now on nothing can be stored.
    public void LoseRecords() => InRecords("DROP TABLE records");

    /// Makes a past for an account that nobody has called since the server's start.
    public void Remember(string userId, string value, string past) =>
        Assert.Equal(1, InRecords($"UPDATE records SET data = CAST(replace(CAST(data AS TEXT), '{value}', '{past}') AS BLOB) WHERE id LIKE '%{userId}'"));

    public async ValueTask DisposeAsync()
    {
        await server.DisposeAsync();
        Directory.Delete(folder, true);
    }

    private int InRecords(string sql)
    {
        using var store = new SqliteConnection("Pooling=False;Data Source=" + Path.Combine(folder, "server.db"));
        store.Open();
        return new SqliteCommand(sql, store).ExecuteNonQuery();
    }

    private Task Open(int port)
    {
        server = new(new()
        {
            Folder = folder,
            Address = address,
            Certificate = certificate,
            TcpPort = port,
            // Players learn only the address of the server that has their battle.
            UdpPort = database is null ? 0 : Link.BattlePort,
            Clock = clock,
            Database = database,
            Cluster = new(IPAddress.Loopback, 11200 + number),
            IsForDevelopers = isForDevelopers,
        });
        return server.Ready;
    }
}
