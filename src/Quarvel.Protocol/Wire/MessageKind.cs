namespace Quarvel.Protocol;

/// The last four belong to the connection itself; the game never sees them.
public enum MessageKind : byte
{
    /// A request on its way to the server, an answer on its way back.
    Operation,
    Event,
    Hello,
    Welcome,
    Ping,
    Bye,
}
