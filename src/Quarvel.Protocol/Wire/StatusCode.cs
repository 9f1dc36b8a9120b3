namespace Quarvel.Protocol;

/// What became of a connection.
public enum StatusCode
{
    Connect = 1024,
    Disconnect = 1025,
    ExceptionOnReceive = 1039,
    TimeoutDisconnect = 1040,
    DisconnectByServer = 1041,
}
