namespace Quarvel.Protocol;

/// What became of a connection.
public enum StatusCode
{
    Connect = 1024,
    Disconnect = 1025,
    ExceptionOnReceive = 1039,
    TimeoutDisconnect = 1040,
    DisconnectByServer = 1041,

    /// The server shows another certificate than before: it was set up anew, or it is another one.
    OtherCertificate = 1050,

    /// It doesn't understand this game.
    OlderServer = 1051,
}
