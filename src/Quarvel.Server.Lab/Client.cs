/*
 * Speaks the lobby's protocol for one player over one connection. Connect opens the socket, trades
 * a greeting for a session token and starts Listen; Enter does that and logs in. From then on
 * Listen alone reads the link: it hands an event to the task registered for its code in
 * `expected`, and an operation to the one pending `answer`. Ask and Next register their task
 * before they return, and Wait bounds it by Patience and by the `end` token, which Dispose
 * cancels.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;

namespace Quarvel.Server.Lab;

/// A client without a game. It asks one question at a time; when its line breaks, all that it waits for fails with an `IOException`.
internal sealed class Client : IDisposable
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(60);

    /// <summary>
    /// One waiter for each code: a second Next for the same code replaces the first, which that
    /// code can then no longer complete.
    /// </summary>
    private readonly ConcurrentDictionary<EventCode, TaskCompletionSource<Message>> expected = new();
    private readonly CancellationTokenSource end = new();
    private readonly Link link;
    private readonly Timer heartbeat;
    private volatile TaskCompletionSource<Message>? answer;
    private OperationsCode asked;

    private Client(Link link)
    {
        this.link = link;
        // The random first delay spreads the pings of many clients over the second; after that
        // there is one each second.
        heartbeat = new(_ => link.Ping(), null, Random.Shared.Next(1000), 1000);
    }

    public Session Session { get; } = new();
    public string UserId { get; private set; } = "";
    public bool IsGone => end.IsCancellationRequested;

    /// Gold and gems at the login.
    public Message Balance { get; private set; } = null!;

    /// How many battles he had fought by then.
    public int Battles { get; private set; }

    /// The battle that he came back to; it never ends when there was none.
    public Task<Message> Called { get; set; } = null!;

    /// Connects and logs in; an empty id makes a new account.
    public static async Task<(Client Client, Message Login)> Enter(IPEndPoint lobby, string userId = "")
    {
        var player = await Connect(lobby);
        try
        {
            // Registered before the login is sent, because Listen drops an event that nobody waits
            // for.
            var (balance, history) = (player.Next(EventCode.UserBalance), player.Next(EventCode.AnalyticData));
            // Not awaited here, since there may be no battle to come back to; Wait then fails it
            // after 60 seconds, or sooner when the line breaks.
            player.Called = player.Next(EventCode.Matching);
            var login = await player.Ask(new(OperationsCode.Login)
            {
                [ParameterCode.UserName] = "Lab",
                [ParameterCode.UserId] = userId,
                [ParameterCode.TokenId] = "lab",
                [ParameterCode.DeviceId] = "",
                [ParameterCode.AutoGenUserCard] = true,
            });
            if (login.Operation == OperationsCode.Error)
                throw new IOException("Nobody may come in: " + login.DebugMessage);
            player.UserId = login.Text(ParameterCode.UserId);
            player.Balance = await balance;
            player.Battles = RecordJson.Read<int[]>((await history).Text(ParameterCode.BattleCount))![0];
            return (player, login);
        }
        catch
        {
            // After a refused login the heartbeat and Listen would otherwise keep running on a
            // client that nobody holds.
            player.Dispose();
            throw;
        }
    }

    public static async Task<Client> Connect(IPEndPoint lobby)
    {
        var socket = new Socket(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
        try
        {
            await socket.ConnectAsync(lobby);
            var player = new Client(new Link(new NetworkStream(socket, true), 16 << 20));
            await player.link.Write(Link.Greeting(MessageKind.Hello, Link.Application, player.Session));
            var welcome = await player.link.Read() ?? throw new IOException("No welcome");
            player.Session.Token = welcome.Text(ParameterCode.TokenId);
            _ = player.Listen();
            return player;
        }
        catch (Exception e) when (e is SocketException or IOException)
        {
            // A SocketException leaves as an IOException, so callers have one kind of failure to
            // catch for a lobby that can't be reached.
            socket.Dispose();
            throw new IOException(e.Message);
        }
    }

    /// The answer, or the refusal. Packs come as the answer to another operation.
    public Task<Message> Ask(Message request, OperationsCode? answeredAs = null)
    {
        // The asker's code continues on another thread; otherwise it would run inside Listen and
        // hold up the next message.
        var mine = new TaskCompletionSource<Message>(TaskCreationOptions.RunContinuationsAsynchronously);
        (asked, answer) = (answeredAs ?? request.Operation, mine);
        return Wait(mine, () => Session.Send(request));
    }

    public void Send(Message request) => Session.Send(request);

    /// The next event of one of these kinds. Ask before you do what causes it.
    public Task<Message> Next(params EventCode[] codes)
    {
        var mine = new TaskCompletionSource<Message>(TaskCreationOptions.RunContinuationsAsynchronously);
        // All codes share one task, and the first event completes it. The other codes keep their
        // entries, so a later event may find the task already done, which TrySetResult tolerates.
        return Wait(mine, () => Array.ForEach(codes, code => expected[code] = mine));
    }

    public void Dispose()
    {
        end.Cancel();
        heartbeat.Dispose();
        link.Dispose();
    }

    private async Task<Message> Wait(TaskCompletionSource<Message> mine, Action begin)
    {
        // Runs before the first await, so the task is registered by the time Ask or Next returns
        // and the caller goes on to cause the event.
        begin();
        try
        {
            return await mine.Task.WaitAsync(Patience, end.Token);
        }
        catch (Exception e) when (e is OperationCanceledException or TimeoutException)
        {
            throw new IOException(e is TimeoutException ? "No answer" : "The line broke");
        }
    }

    private async Task Listen()
    {
        _ = link.WriteSession(Session, end.Token);
        try
        {
            // The end of the stream, or a message of any other kind, ends the loop just as a
            // broken line does.
            while (await link.Read(end.Token) is { Kind: MessageKind.Operation or MessageKind.Event } message)
            {
                Session.CountReceived();
                if (message.Kind == MessageKind.Event)
                {
                    if (expected.TryRemove(message.Event, out var waiting))
                        waiting.TrySetResult(message);
                }
                else if (message.Operation == asked || message.Operation == OperationsCode.Error)
                    answer?.TrySetResult(message);
            }
        }
        catch (Exception e) when (e is IOException or ObjectDisposedException or OperationCanceledException or SocketException)
        {
        }
        // However the reading ended, this cancels `end`, so all who still wait fail now and not
        // only when their Patience runs out.
        Dispose();
    }
}
