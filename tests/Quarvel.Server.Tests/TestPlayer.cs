/*
 * Plays the part of a game client against a TestServer, over a TCP link for the lobby and a UDP
 * stream for the battle. Messages of both links end up in Heard, in the order they come. Until
 * services the links while it waits, and the Hear methods use it to walk through Heard with one
 * index that only moves forward. A test logs in first, then finds a match, and GetReady opens the
 * stream before it reports ready.
 */
using System.Diagnostics;
using Quarvel.Simulation;

namespace Quarvel.Tests;

/// A client without a game: asks, and remembers what it hears.
internal sealed class TestPlayer : IPeerListener, IDisposable
{
    /// <summary>
    /// Outlives the peers: Connect hands the same session to each new one, so the certificate stays
    /// with the player.
    /// </summary>
    private readonly Session session = new();
    private readonly TestServer server;
    private readonly string address;
    private readonly int port;
    private TcpPeer peer;
    private UdpPeer? stream;
    /// <summary>
    /// Index in Heard of the first message not looked at yet. What Next passes over while it
    /// searches is not found by a later Hear, though it stays in Heard.
    /// </summary>
    private int read;

    public TestPlayer(TestServer server, string userId = "", string certificate = "", string? address = null, int port = 0)
    {
        this.port = port;
        session.Certificate = certificate;
        this.server = server;
        this.address = address ?? server.Address;
        UserId = userId;
        // Connect disconnects the peer it finds, so there has to be one before the first call.
        peer = new(this, session);
        Connect();
    }

    public string UserId { get; private set; }
    public string Certificate => session.Certificate;
    public List<Message> Heard { get; } = [];
    public List<StatusCode> Statuses { get; } = [];

    /// Breaks the link and makes a new one, as the game does.
    public void Connect()
    {
        peer.Disconnect();
        peer = new(this, session);
        peer.Connect(Address.Join(address, port == 0 ? server.TcpPort : port), Link.Application);
    }

    public void Send(Message request) => peer.Send(request);

    /// The next message of that kind that was not looked at yet.
    public Message Hear(OperationsCode code) => Next(message => message.Kind == MessageKind.Operation && message.Operation == code, code.ToString());

    public Message Hear(EventCode code) => Next(message => message.Kind == MessageKind.Event && message.Event == code, code.ToString());

    /// <summary>
    /// Waits for a message with the request's own code. A refusal comes under the code Error
    /// instead, so a refused request ends here in the timeout of Until; use Refused where one is
    /// expected.
    /// </summary>
    public Message Ask(Message request)
    {
        Send(request);
        return Hear(request.Operation);
    }

    public ErrorCode Refused(Message request)
    {
        Send(request);
        return (ErrorCode)Hear(OperationsCode.Error).ReturnCode;
    }

    public Message Login(string key = "key", string oldProof = "")
    {
        var answer = Ask(Letter(key, oldProof));
        // Kept for later: the next login sends this id instead of the one from the constructor,
        // and Watch logs the stream in with it.
        UserId = answer.Text(ParameterCode.UserId);
        return answer;
    }

    /// A login that must not open the account.
    public ErrorCode Refuse(string key, string oldProof = "") => Refused(Letter(key, oldProof));

    /// Finds an opponent and gets ready; the answer is the event that tells of the match.
    public Message Fight(float patience = 2, GameplayMode mode = GameplayMode.BridgeOfDeath, bool isRanked = true, bool watches = true)
    {
        // The answer must come before the Matching event, as Ask would pass over an event that
        // arrived earlier and GetReady would wait in vain.
        Ask(new(OperationsCode.FindMatch)
        {
            [ParameterCode.GameMode] = mode,
            [ParameterCode.MatchMakingTime] = patience,
            [ParameterCode.Param_1] = true,
            [ParameterCode.Param_2] = isRanked ? 0 : 1,
        });
        return GetReady(watches);
    }

    /// <summary>
    /// The order counts: Matching has to be heard before TableInfo because the index never goes
    /// back, and the stream is open and logged in before ReadyBattle is sent.
    /// </summary>
    public Message GetReady(bool watches = true)
    {
        var match = Hear(EventCode.Matching);
        Hear(EventCode.TableInfo);
        if (watches)
            Watch();
        Ask(new(OperationsCode.ReadyBattle));
        return match;
    }

    /// Opens a stream for the battle, and waits until it is accepted.
    public void Watch()
    {
        stream?.Disconnect();
        // A listener of its own: the lobby's connection may open just now too, and what is sent before this one is open is lost.
        var ears = new StreamEars(this);
        // Several battles may have been fought, and the last Matching event has the token of the
        // current one. It was heard already, so it is looked up in Heard.
        var match = Heard.Last(message => message is { Kind: MessageKind.Event, Event: EventCode.Matching });
        stream = new(ears, match.Text(ParameterCode.TokenId));
        // An empty GameServerIP means that the battle is on the server the player already uses.
        stream.Connect(Address.Join(match.Text(ParameterCode.GameServerIP) is { Length: > 0 } place ? place : address, server.UdpPort), Link.Application);
        Until(() => ears.IsOpen, "the stream");
        stream.Send(new(OperationsCode.Login) { [ParameterCode.UserId] = UserId });
        // The answer to the stream's login has the same code as the lobby's. That one was used up
        // by Login, so the next one is the stream's.
        Hear(OperationsCode.Login);
    }

    public void Surrender(int team) => Send(new(OperationsCode.InputUnit)
    {
        [ParameterCode.InputUnit] = DataPacker.CreateInputData(new(UserInputType.Surrender, team))!,
    });

    /// <summary>
    /// The condition is asked before the links are serviced, so one that already holds returns at
    /// once. The 60 seconds are real time and don't depend on the server's clock; after them the
    /// test fails and lists what was heard.
    /// </summary>
    public void Until(Func<bool> done, string what = "it")
    {
        for (var clock = Stopwatch.StartNew(); !done(); Thread.Sleep(1))
        {
            Assert.True(clock.Elapsed < TimeSpan.FromSeconds(60), what + " never comes; heard: " + string.Join(", ", Heard));
            peer.Service();
            stream?.Service();
        }
    }

    public void Dispose()
    {
        peer.Disconnect();
        stream?.Disconnect();
    }

    void IPeerListener.OnStatusChanged(StatusCode status) => Statuses.Add(status);

    void IPeerListener.OnOperationResponse(Message response) => Heard.Add(response);

    void IPeerListener.OnEvent(Message eventData) => Heard.Add(eventData);

    private Message Letter(string key, string oldProof) => new(OperationsCode.Login)
    {
        [ParameterCode.UserName] = "",
        [ParameterCode.UserId] = UserId,
        [ParameterCode.TokenId] = key,
        [ParameterCode.DeviceId] = oldProof,
        [ParameterCode.AutoGenUserCard] = true,
    };

    /// <summary>
    /// With `read` at 3 and the wanted message at index 4, index 3 is dropped, 4 is returned and
    /// `read` becomes 5. Messages behind it are left for the next call.
    /// </summary>
    private Message Next(Func<Message, bool> isIt, string what)
    {
        Message? found = null;
        Until(() =>
        {
            while (found is null && read < Heard.Count)
                found = isIt(Heard[read++]) ? Heard[read - 1] : null;
            return found is not null;
        }, what);
        return found!;
    }

    private sealed class StreamEars(IPeerListener player) : IPeerListener
    {
        public bool IsOpen { get; private set; }

        /// <summary>
        /// A status other than Connect closes it again. The stream's statuses stay here and don't
        /// get into the player's Statuses.
        /// </summary>
        public void OnStatusChanged(StatusCode status) => IsOpen = status == StatusCode.Connect;

        public void OnOperationResponse(Message response) => player.OnOperationResponse(response);

        public void OnEvent(Message eventData) => player.OnEvent(eventData);
    }
}
