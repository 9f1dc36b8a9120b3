namespace Quarvel.Protocol;

/// One connection to the server; a lost one is replaced by a new peer.
public interface IServerPeer
{
    /// Milliseconds that a message takes there and back; below 0 while nobody knows.
    int RoundTrip => -1;

    /// Returns at once; the listener hears of success or failure. The address is "host:port".
    void Connect(string address, string applicationName);

    void Send(Message request);

    /// Hands on what has arrived, the rest of much of it the next time. Called once a frame by the thread that owns the listener.
    void Service();

    /// The listener hears nothing more.
    void Disconnect();
}
