using System.Collections.Concurrent;
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using System.Security.Authentication;

namespace Quarvel.Protocol;

/// The player's connection to the lobby. Give each new peer the same session, and it goes on where the last one broke.
public sealed class TcpPeer(IPeerListener listener, Session session) : IServerPeer
{
    private const int LongestFrame = 16 << 20;
    private static readonly TimeSpan Second = TimeSpan.FromSeconds(1), LongestService = TimeSpan.FromMilliseconds(8);

    // Messages, and at last a status.
    private readonly ConcurrentQueue<object> arrived = new();
    private readonly CancellationTokenSource closing = new();
    private Link? link;

    public int RoundTrip => link?.RoundTrip ?? -1;

    public void Connect(string address, string applicationName) => Task.Run(async () =>
    {
        // Who is refused tries again at once; without this pause he would do nothing else.
        var pause = Task.Delay(Second);
        var wasWelcome = false;
        StatusCode? end;
        try
        {
            end = await Run(address, applicationName, () => wasWelcome = true);
        }
        catch (Exception e)
        {
            end = e switch
            {
                InvalidDataException or ParameterException => StatusCode.ExceptionOnReceive,
                AuthenticationException => StatusCode.OtherCertificate,
                _ => StatusCode.Disconnect,
            };
        }
        if (!wasWelcome)
            await pause;
        if (end is { } status)
            arrived.Enqueue(status);
    });

    public void Send(Message request) => session.Send(request);

    public void Service()
    {
        // A player who signs in hears of everything he has: too much for one frame.
        var begun = Stopwatch.GetTimestamp();
        while (!closing.IsCancellationRequested && Stopwatch.GetElapsedTime(begun) < LongestService && arrived.TryDequeue(out var item))
        {
            if (item is StatusCode status)
            {
                if (status is StatusCode.DisconnectByServer or StatusCode.ExceptionOnReceive)
                    session.Reset();
                listener.OnStatusChanged(status);
                continue;
            }
            // Counted here and not on arrival: what a replaced peer had not handed on yet comes again.
            var message = (Message)item;
            if (!Link.IsPicture(message))
                session.CountReceived();
            if (message.Kind == MessageKind.Event)
                listener.OnEvent(message);
            else
                listener.OnOperationResponse(message);
        }
    }

    public void Disconnect() => closing.Cancel();

    /// Null when there is nothing to try again.
    private async Task<StatusCode?> Run(string address, string applicationName, Action welcomed)
    {
        using var end = CancellationTokenSource.CreateLinkedTokenSource(closing.Token);
        Stream line;
        bool mayBeStarting;
        using (var patience = CancellationTokenSource.CreateLinkedTokenSource(end.Token))
        {
            patience.CancelAfter(Link.Silence);
            var open = await Dial(address, patience.Token);
            session.ServerAddress = ((IPEndPoint)open.Socket.RemoteEndPoint!).Address;
            // On this machine a server that is gone would have hung up.
            mayBeStarting = SecretLine.StaysHere(open.Socket);
            try
            {
                line = SecretLine.IsNeeded(open.Socket, session) ? await SecretLine.Open(open, Address.Split(address).Host, session, patience.Token) : open;
            }
            catch (IOException)
            {
                if (await IsOlder(await Dial(address, patience.Token), applicationName, patience.Token))
                    return StatusCode.OlderServer;
                throw;
            }
        }

        using var link = new Link(line, LongestFrame);
        this.link = link;
        await using var heartbeat = new Timer(_ =>
        {
            link.Ask();
            if (link.IsSilent && !mayBeStarting)
                end.Cancel();
        }, null, Second, Second);
        try
        {
            await link.Write(Link.Greeting(MessageKind.Hello, applicationName, session), end.Token);
            var welcome = await link.Read(end.Token);
            mayBeStarting = false;
            if (welcome is null)
                return StatusCode.Disconnect;
            // Too old to be let in, it hears at least of the update.
            if (welcome.Kind == MessageKind.Operation)
            {
                arrived.Enqueue(welcome);
                return null;
            }
            // It has nothing against a new player but his version.
            if (welcome.Kind == MessageKind.Bye && session.Token == "")
                return StatusCode.OlderServer;
            if (welcome.Kind != MessageKind.Welcome || !session.Confirm(welcome.Long(ParameterCode.FrameCount)))
                return StatusCode.DisconnectByServer;
            session.Token = welcome.Text(ParameterCode.TokenId);
            if (welcome.Has(ParameterCode.ResponseTime))
                session.HearTime(welcome.Long(ParameterCode.ResponseTime));
            welcomed();
            arrived.Enqueue(StatusCode.Connect);

            var writing = link.WriteSession(session, end.Token).ContinueWith(_ => end.Cancel(), TaskScheduler.Default);
            try
            {
                while (await link.Read(end.Token) is { } message)
                {
                    if (message.Kind == MessageKind.Bye)
                        return StatusCode.DisconnectByServer;
                    arrived.Enqueue(message);
                }
                return StatusCode.Disconnect;
            }
            finally
            {
                await end.CancelAsync();
                await writing;
            }
        }
        catch (OperationCanceledException) when (link.IsSilent)
        {
            return StatusCode.TimeoutDisconnect;
        }
    }

    private static async Task<NetworkStream> Dial(string address, CancellationToken stop)
    {
        var (host, port) = Address.Split(address);
        var socket = new Socket(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
        try
        {
            await socket.ConnectAsync(host, port, stop);
            return new(socket, ownsSocket: true);
        }
        catch
        {
            socket.Dispose();
            throw;
        }
    }

    /// Older servers don't encrypt. They are asked openly, and hear nothing but the version.
    private static async Task<bool> IsOlder(Stream line, string applicationName, CancellationToken stop)
    {
        using var link = new Link(line, LongestFrame);
        await link.Write(Link.Greeting(MessageKind.Hello, applicationName, new()), stop);
        return await link.Read(stop) is { Kind: MessageKind.Bye };
    }
}
