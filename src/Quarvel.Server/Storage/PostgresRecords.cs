using System.Net.Sockets;
using Npgsql;

namespace Quarvel.Server;

internal sealed class PostgresRecords : IRecords
{
    /// A database serves a hundred connections by default, to all servers together.
    private const int MostConnections = 16;

    private readonly NpgsqlDataSource database;

    public PostgresRecords(string connection)
    {
        database = Open(connection, MostConnections);
        Create(database, "CREATE TABLE IF NOT EXISTS records (id text PRIMARY KEY, version bigint NOT NULL, data bytea NOT NULL)");
    }

    /// One server after the other: two that create the same table at once fail, even if each asks first whether it exists.
    public static void Create(NpgsqlDataSource database, string tables)
    {
        const int Lock = 0x51564c;
        using var connection = database.OpenConnection();
        using var transaction = connection.BeginTransaction();
        using var create = new NpgsqlCommand($"SELECT pg_advisory_xact_lock({Lock}); {tables}", connection, transaction);
        create.ExecuteNonQuery();
        transaction.Commit();
    }

    public static NpgsqlDataSource Open(string connection, int mostConnections)
    {
        try
        {
            var options = new NpgsqlConnectionStringBuilder(connection);
            options.MaxPoolSize = Math.Min(options.MaxPoolSize, mostConnections);
            return NpgsqlDataSource.Create(options);
        }
        catch (Exception e) when (e is ArgumentException or FormatException or InvalidOperationException)
        {
            throw new DamagedConnectionException();
        }
    }

    public Task<StoredRecord?> Read(string id) => Ask<StoredRecord?>(async () =>
    {
        await using var read = database.CreateCommand("SELECT version, data FROM records WHERE id = $1");
        read.Parameters.Add(new() { Value = id });
        await using var rows = await read.ExecuteReaderAsync();
        return await rows.ReadAsync() ? new(id, rows.GetInt64(0), rows.GetFieldValue<byte[]>(1)) : null;
    });

    /// One statement, so that no lock outlives a hanging process; sorted, so that two never wait for each other.
    public Task<bool[]> Write(IReadOnlyList<StoredRecord> changes) => Ask<bool[]>(async () =>
    {
        await using var write = database.CreateCommand("""
            INSERT INTO records AS r SELECT * FROM unnest($1, $2, $3) AS change (id, version, data) ORDER BY id
            ON CONFLICT (id) DO UPDATE SET version = excluded.version, data = excluded.data WHERE r.version = excluded.version - 1
            RETURNING id
            """);
        write.Parameters.Add(new() { Value = changes.Select(change => change.Id).ToArray() });
        write.Parameters.Add(new() { Value = changes.Select(change => change.Version).ToArray() });
        write.Parameters.Add(new() { Value = changes.Select(change => change.Data).ToArray() });
        var written = new HashSet<string>();
        await using var rows = await write.ExecuteReaderAsync();
        while (await rows.ReadAsync())
            written.Add(rows.GetString(0));
        return [.. changes.Select(change => written.Contains(change.Id))];
    });

    public async Task<IReadOnlyList<StoredRecord>> ReadAfter(string id)
    {
        await using var read = database.CreateCommand("SELECT id, version, data FROM records WHERE id > $1 ORDER BY id LIMIT 200");
        read.Parameters.Add(new() { Value = id });
        await using var rows = await read.ExecuteReaderAsync();
        var page = new List<StoredRecord>();
        while (await rows.ReadAsync())
            page.Add(new(rows.GetString(0), rows.GetInt64(1), rows.GetFieldValue<byte[]>(2)));
        return page;
    }

    public async Task<bool> Remove(StoredRecord record)
    {
        await using var remove = database.CreateCommand("DELETE FROM records WHERE id = $1 AND version = $2");
        remove.Parameters.Add(new() { Value = record.Id });
        remove.Parameters.Add(new() { Value = record.Version });
        return await remove.ExecuteNonQueryAsync() == 1;
    }

    public void Dispose() => database.Dispose();

    /// A database that was started anew has cut the lines that wait here: the first broken one clears away the others, and the next one is fresh.
    /// What had been written all the same is refused the second time, by its version.
    private static async Task<T> Ask<T>(Func<Task<T>> question)
    {
        try
        {
            return await question();
        }
        catch (NpgsqlException broken) when (broken is PostgresException { SqlState: PostgresErrorCodes.AdminShutdown } or { InnerException: IOException or SocketException })
        {
            return await question();
        }
    }
}
