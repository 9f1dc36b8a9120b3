/*
 * Runs several servers against one PostgreSQL database and checks that players, searches, letters
 * and records survive when a server goes, a connection is cut or a clock jumps. Servers join
 * through TestServer.Join with a number that differs from test to test, and TestPlayer speaks to
 * one of them as a game would. Two tests work on PostgresRecords directly, without a server. Where
 * a server has to end in the middle of a test, it is disposed by hand at that point.
 */
using Quarvel.Simulation;

namespace Quarvel.Tests.Gateway;

/// Needs an empty PostgreSQL database: QUARVEL_DATABASE="Host=127.0.0.1;Username=postgres;Database=quarvel".
[Trait("Time", "Real")]
public class ClusterTests
{
    /// <summary>
    /// Null when the variable is not set, and then each test here skips itself instead of failing.
    /// </summary>
    private static readonly string? Database = Environment.GetEnvironmentVariable("QUARVEL_DATABASE");

    [Fact]
    public async Task Players_of_two_servers_fight_each_other_and_keep_their_accounts_when_one_goes()
    {
        Assert.SkipWhen(Database is null, "QUARVEL_DATABASE names no database");
        await using var first = await TestServer.Join(Database, 10);
        var second = await TestServer.Join(Database, 11);
        Assert.Equal(await first.GetFingerprint(), await second.GetFingerprint());
        using var a = new TestPlayer(first);
        using var b = new TestPlayer(second);
        a.Login();
        b.Login();
        // The search of b runs on another thread, so that both searches are open at the same time
        // and can find each other.
        var fight = Task.Run(() => b.Fight(12));
        var match = a.Fight(12);
        // The same table on both sides proves that they met each other, though each is linked to a
        // different server.
        Assert.Equal(match.Text(ParameterCode.TableId), (await fight).Text(ParameterCode.TableId));
        a.Hear(EventCode.Snapshot);
        a.Surrender(match.Int(ParameterCode.TeamId));
        // The surrender of a is worth 30 trophies to b, and the same 30 must turn up in the
        // account below.
        Assert.Equal(30, b.Hear(EventCode.GameOver).Int(ParameterCode.TrophyWin));

        // From here only the first server is left, so b can log in there only if his account
        // outlived the server he played on.
        await second.DisposeAsync();
        using var again = new TestPlayer(first, b.UserId);
        Assert.Equal(30, again.Login().Int(ParameterCode.Trophy));
    }

    [Fact]
    public async Task A_server_that_goes_takes_no_search_along()
    {
        Assert.SkipWhen(Database is null, "QUARVEL_DATABASE names no database");
        await using var first = await TestServer.Join(Database, 12);
        var second = await TestServer.Join(Database, 13);
        // Of their accounts some lie on each server.
        var players = Enumerable.Range(0, 8).Select(_ => new TestPlayer(first)).ToArray();
        foreach (var player in players)
            player.Login();
        // All eight searches are open before the second server goes. Those it was looking after
        // must be carried on by the first, or their players never hear Matching.
        foreach (var player in players)
            player.Ask(new(OperationsCode.FindMatch) { [ParameterCode.GameMode] = GameplayMode.BridgeOfDeath, [ParameterCode.MatchMakingTime] = 12f, [ParameterCode.Param_2] = 0 });
        await second.DisposeAsync();
        foreach (var player in players)
            using (player)
                player.Hear(EventCode.Matching);
    }

    [Fact]
    public async Task A_letter_tells_of_an_absence_when_the_last_server_ends()
    {
        Assert.SkipWhen(Database is null, "QUARVEL_DATABASE names no database");
        await using var first = await TestServer.Join(Database, 14);
        await using var second = await TestServer.Join(Database, 15);
        using var player = new TestPlayer(first);
        player.Login();
        await first.Announce(1, "10 min");
        // One server is still going on, so the game is not absent and there is no letter yet.
        Assert.Equal("[]", player.Ask(new(OperationsCode.Mail)).Text(ParameterCode.Mail));
        // The player is linked to the first server, yet the announcement on the second completes
        // the absence and must reach his mail.
        await second.Announce(1, "10 min");
        Assert.Contains("LETTER_ABSENCE", player.Ask(new(OperationsCode.Mail)).Text(ParameterCode.Mail), StringComparison.Ordinal);
    }

    [Fact]
    public async Task A_database_that_was_started_anew_costs_nobody_his_session()
    {
        Assert.SkipWhen(Database is null, "QUARVEL_DATABASE names no database");
        // The application name marks these connections, so that CutLines finds them and spares its
        // own, which belong to the other pool.
        using var records = new PostgresRecords(Database + ";Application Name=old");
        await using var database = PostgresRecords.Open(Database, 1);
        async Task CutLines()
        {
            // PostgreSQL waits up to 5000 ms for the connection to end and then returns true. If
            // no connection bears the name, the scalar is null, so the check also proves that
            // there was a line to cut.
            await using var cut = database.CreateCommand("SELECT pg_terminate_backend(pid, 5000) FROM pg_stat_activity WHERE application_name = 'old'");
            Assert.Equal(true, await cut.ExecuteScalarAsync(TestContext.Current.CancellationToken));
        }
        var record = new StoredRecord("test/" + Guid.NewGuid(), 1, [7]);
        await CutLines();
        Assert.True((await records.Write([record]))[0]);
        // Cut once more, because the write has opened a fresh line and reading must get over a
        // dead one as well.
        await CutLines();
        Assert.Equal(record.Data, (await records.Read(record.Id))?.Data);
        Assert.True(await records.Remove(record));
    }

    [Fact]
    public async Task A_server_starts_again_though_its_clock_was_ahead()
    {
        Assert.SkipWhen(Database is null, "QUARVEL_DATABASE names no database");
        await using var neighbour = await TestServer.Join(Database, 17);
        await using var server = await TestServer.Join(Database, 16);
        await using var database = PostgresRecords.Open(Database, 1);
        // As if it had been killed, and had started a year later.
        await using var leap = database.CreateCommand("""
            INSERT INTO members
            SELECT replace(address, start, later), version, alive, replace(replace(data, start, later), 'Dead', 'Active')
            FROM (SELECT *, split_part(address, '@', 2) AS start, (split_part(address, '@', 2)::int + 31536000)::text AS later FROM members) AS member
            WHERE address LIKE '127.0.0.1:11216@%' ORDER BY start DESC LIMIT 1
            """);
        // Exactly one row must be planted, or the restart would prove nothing.
        await server.Restart(async () => Assert.Equal(1, await leap.ExecuteNonQueryAsync()));
        using var player = new TestPlayer(server);
        player.Login();
        using var other = new TestPlayer(neighbour);
        other.Login();
    }

    [Fact]
    public async Task Many_servers_may_start_at_once_on_an_empty_database()
    {
        Assert.SkipWhen(Database is null, "QUARVEL_DATABASE names no database");
        await using var database = PostgresRecords.Open(Database, 1);
        async Task Run(string sql)
        {
            await using var command = database.CreateCommand(sql);
            await command.ExecuteNonQueryAsync(TestContext.Current.CancellationToken);
        }
        // The process id keeps the schemas of simultaneous test runs apart.
        var schema = "empty" + Environment.ProcessId;
        await Run("CREATE SCHEMA " + schema);
        // Eight constructors meet in the same empty schema. WhenAll passes on the exception of any
        // that fails, which is the whole check.
        await Task.WhenAll(Enumerable.Range(0, 8).Select(_ => Task.Run(() => new PostgresRecords($"{Database};Search Path={schema}").Dispose())));
        await Run($"DROP SCHEMA {schema} CASCADE");
    }
}
