namespace Quarvel.Client.Net;

/// One subject of the server: turns the screens' wishes into requests, and answers and events into what the game knows.
/// All connectors hear every message, in their order; each acts on its own codes.
public abstract class ServerConnector
{
    protected readonly Bag _disposable = new();

    protected ServerConnector(TCPServer server)
    {
        Server = server;
        server.registerObserver(this);
    }

    protected TCPServer Server { get; }

    /// The present link; every attempt to connect brings a new one.
    protected IServerPeer peer { get; private set; } = null!;

    public void Init(IServerPeer peer) => this.peer = peer;
    public void OnDestroy() => _disposable.Dispose();

    public virtual void OnOperationResponse(Message response) { }
    public virtual void OnEvent(Message eventData) { }

    /// Which codes `TCPServer.SendRequestToServer` hands to this connector.
    public virtual bool Sends(OperationsCode code) => false;
    public virtual void SendRequestToServer(OperationsCode operationCode, Parameters? table, bool showLoadingPopup) => Send(operationCode, table);

    /// Once a frame, after the messages.
    public virtual void OnUpdate(float dt) { }

    /// Requests arrive also when no link stands now.
    protected void Send(OperationsCode code, Parameters? values = null) => peer.Send(new(code, values));
}
