using System.Security.Cryptography;
using Microsoft.Data.Sqlite;
using Npgsql;

namespace Quarvel.Server;

/// Why a server doesn't start, in a sentence for whoever runs it.
public static class StartMistake
{
    /// Null when he can't help it.
    public static string? Explain(Exception failure) => failure switch
    {
        PostgresException refusal => "The database refuses: " + refusal.MessageText + ".",
        NpgsqlException or TimeoutException => "The database can't be reached: " + failure.Message + ".",
        SqliteException => "The accounts can't be opened: " + failure.Message,
        DamagedConnectionException => failure.Message,
        CryptographicException => "The certificate can't be used: " + failure.Message,
        FileNotFoundException => failure.Message,
        IOException or UnauthorizedAccessException => "The folder can't be used: " + failure.Message,
        _ => null,
    };
}

/// Without the text itself: it holds a password.
internal sealed class DamagedConnectionException() : Exception("The database's connection text can't be read; write it like Host=127.0.0.1;Database=quarvel;Username=quarvel;Password=…");
