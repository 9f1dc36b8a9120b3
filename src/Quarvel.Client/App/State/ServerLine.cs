namespace Quarvel.Client.App;

/// How the game stands with its server.
public sealed class ServerLine
{
    public static ServerLine Now => Engine.Run.Get<ServerLine>();

    /// What the player calls the server, wherever that leads. Several may share a name: it is looked up again when the one in use is gone.
    public string Name { get; set; } = "127.0.0.1";

    /// The lobby's: an option of the start, or what `TCPServer` found.
    public string Address { get; set; } = "127.0.0.1";

    /// Where the match is played.
    public string? BattleAddress { get; set; }

    /// With it the player may watch his match.
    public string BattleKey { get; set; } = "";

    /// Milliseconds, measured by `ConnectionStatusController`.
    public int Ping { get; set; }

    public int BattlePing { get; set; }

    // Written by `LoginConnector`

    public bool IsLoggedIn { get; set; }
    public int Version { get; set; }

    /// The sheets in use are the server's.
    public bool HasCurrentSheets { get; set; }
}
