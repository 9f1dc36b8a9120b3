namespace Quarvel.Tests.Gateway;

/// Needs an empty PostgreSQL database: QUARVEL_DATABASE="Host=127.0.0.1;Username=postgres;Database=quarvel".
[Trait("Time", "Real")]
public class ClusterTests
{
    private static readonly string? Database = Environment.GetEnvironmentVariable("QUARVEL_DATABASE");

    [Fact]
    public async Task Players_of_two_servers_fight_each_other_and_keep_their_accounts_when_one_goes()
    {
        Assert.SkipWhen(Database is null, "QUARVEL_DATABASE names no database");
        await using var first = await TestServer.Join(Database, 10);
        var second = await TestServer.Join(Database, 11);
        using var a = new TestPlayer(first);
        using var b = new TestPlayer(second);
        a.Login();
        b.Login();
        var fight = Task.Run(() => b.Fight(12));
        var match = a.Fight(12);
        Assert.Equal(match.Text(ParameterCode.TableId), (await fight).Text(ParameterCode.TableId));
        a.Hear(EventCode.Snapshot);
        a.Surrender(match.Int(ParameterCode.TeamId));
        Assert.Equal(30, b.Hear(EventCode.GameOver).Int(ParameterCode.TrophyWin));

        await second.DisposeAsync();
        using var again = new TestPlayer(first, b.UserId);
        Assert.Equal(30, again.Login().Int(ParameterCode.Trophy));
    }
}
