using Microsoft.Data.Sqlite;

namespace Quarvel.Server;

internal sealed class SqliteRecords : IRecords
{
    private readonly SqliteConnection reader, writer;
    private readonly SqliteCommand read, page, write, remove;

    public SqliteRecords(string file)
    {
        writer = Open(file);
        Run(writer, "CREATE TABLE IF NOT EXISTS records (id TEXT PRIMARY KEY, version INTEGER NOT NULL, data BLOB NOT NULL)");
        reader = Open(file);

        read = Prepare(reader, "SELECT version, data FROM records WHERE id = $id");
        page = Prepare(reader, "SELECT id, version, data FROM records WHERE id > $id ORDER BY id LIMIT 200");
        remove = Prepare(writer, "DELETE FROM records WHERE id = $id AND version = $version");
        write = Prepare(writer, """
            INSERT INTO records VALUES ($id, $version, $data)
            ON CONFLICT (id) DO UPDATE SET version = excluded.version, data = excluded.data WHERE version = excluded.version - 1
            """);
    }

    public Task<StoredRecord?> Read(string id)
    {
        lock (read)
        {
            read.Parameters["$id"].Value = id;
            using var rows = read.ExecuteReader();
            return Task.FromResult<StoredRecord?>(rows.Read() ? new(id, rows.GetInt64(0), rows.GetFieldValue<byte[]>(1)) : null);
        }
    }

    public Task<bool[]> Write(IReadOnlyList<StoredRecord> changes)
    {
        lock (write)
        {
            using var transaction = writer.BeginTransaction();
            write.Transaction = transaction;
            var written = new bool[changes.Count];
            for (var i = 0; i < changes.Count; i++)
            {
                write.Parameters["$id"].Value = changes[i].Id;
                write.Parameters["$version"].Value = changes[i].Version;
                write.Parameters["$data"].Value = changes[i].Data;
                written[i] = write.ExecuteNonQuery() == 1;
            }
            transaction.Commit();
            return Task.FromResult(written);
        }
    }

    public Task<IReadOnlyList<StoredRecord>> ReadAfter(string id)
    {
        lock (read)
        {
            page.Parameters["$id"].Value = id;
            using var rows = page.ExecuteReader();
            var next = new List<StoredRecord>();
            while (rows.Read())
                next.Add(new(rows.GetString(0), rows.GetInt64(1), rows.GetFieldValue<byte[]>(2)));
            return Task.FromResult<IReadOnlyList<StoredRecord>>(next);
        }
    }

    public Task<bool> Remove(StoredRecord record)
    {
        lock (write)
        {
            remove.Parameters["$id"].Value = record.Id;
            remove.Parameters["$version"].Value = record.Version;
            return Task.FromResult(remove.ExecuteNonQuery() == 1);
        }
    }

    public void Dispose()
    {
        reader.Dispose();
        writer.Dispose();
    }

    private static SqliteConnection Open(string file)
    {
        var connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString());
        connection.Open();
        Run(connection, "PRAGMA busy_timeout = 5000; PRAGMA journal_mode = WAL; PRAGMA synchronous = FULL");
        return connection;
    }

    private static void Run(SqliteConnection connection, string sql)
    {
        using var command = new SqliteCommand(sql, connection);
        command.ExecuteNonQuery();
    }

    private static SqliteCommand Prepare(SqliteConnection connection, string sql)
    {
        var command = new SqliteCommand(sql, connection);
        foreach (var name in new[] { "$id", "$version", "$data" })
            if (sql.Contains(name))
                command.Parameters.AddWithValue(name, DBNull.Value);
        return command;
    }
}
