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

    /// Milliseconds to the lobby and back, as the line itself measures them; below 0 while nobody knows.
    public int Ping { get; set; } = -1;

    /// The same for the battle's pictures, on whichever line they come.
    public int BattlePing { get; set; } = -1;

    // Written by `LoginConnector`

    public bool IsLoggedIn { get; set; }

    /// The player has signed in, and the server has still to answer.
    public bool IsLoginOwed { get; set; }

    public int Version { get; set; }

    /// The sheets in use are the server's.
    public bool HasCurrentSheets { get; set; }
}
