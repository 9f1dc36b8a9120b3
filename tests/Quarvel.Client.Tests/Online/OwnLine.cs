using Quarvel.Protocol;

namespace Quarvel.Client.Tests;

/// The test itself is the server: it sees what the game asks, and says what it likes.
internal sealed class OwnLine : IServerPeer
{
    private readonly TCPServer _game = TCPServer.Instance;

    public OwnLine(params Func<TCPServer, ServerConnector>[] connectors)
    {
        foreach (var make in connectors) make(_game).Init(this);
    }

    public List<Message> Asked { get; } = [];

    public void Send(Message request) => Asked.Add(request);
    public void Answer(OperationsCode code, Parameters? values = null) => ((IPeerListener)_game).OnOperationResponse(new(code, values));
    public void Tell(EventCode code, Parameters values) => ((IPeerListener)_game).OnEvent(new(code, values));

    public void Connect(string address, string applicationName) { }
    public void Service() { }
    public void Disconnect() { }
}
