using System.Diagnostics;
using System.IO.Pipelines;

namespace Quarvel.Protocol;

/// One TCP connection, the same at both ends: writes what its session holds, tells once a second what has arrived,
/// and ends when the other side is silent. Begins with `hello` and `welcome`, see docs/wire.md.
public sealed class Link(Stream stream, int longestFrame) : IDisposable
{
    public const string Application = "Skarnhold";
    public const int ProtocolVersion = 4;

    /// Where players find a server that says nothing else.
    public const int LobbyPort = 4530, BattlePort = 5055;

    public static readonly TimeSpan Silence = TimeSpan.FromSeconds(10);

    private readonly PipeReader reader = PipeReader.Create(stream, new StreamPipeReaderOptions(useZeroByteReads: true));
    private Session? session;
    private long heard = Environment.TickCount64;
    private volatile bool isPingDue, isListening;
    private Message? picture;
    private long clock;

    /// When this side asked for an answer that hasn't come yet, and when the other side did; 0 for none.
    private long asked, question;
    private int roundTrip = -1;

    /// Milliseconds there and back, and no less than the wait for the next answer already takes. Below 0 while nobody knows.
    public int RoundTrip
    {
        get
        {
            var since = Interlocked.Read(ref asked);
            return roundTrip >= 0 && since != 0 ? Math.Max(roundTrip, (int)(Now - since)) : roundTrip;
        }
    }

    private static long Now => (long)Stopwatch.GetElapsedTime(0).TotalMilliseconds;

    /// Who doesn't listen can't complain.
    public bool IsSilent => isListening && Environment.TickCount64 - Interlocked.Read(ref heard) > Silence.TotalMilliseconds;

    /// What both sides say first: how to find the session again, and from which message it goes on.
    public static Message Greeting(MessageKind kind, string applicationName, Session session) => new(kind, 0)
    {
        [ParameterCode.Param_1] = applicationName,
        [ParameterCode.VersionClient] = ProtocolVersion,
        [ParameterCode.TokenId] = session.Token,
        [ParameterCode.FrameCount] = session.Received,
    };

    /// Pictures stand outside of the session: nobody counts them, and nobody misses an old one.
    internal static bool IsPicture(Message message) => message is { Kind: MessageKind.Event, Event: EventCode.Snapshot };

    /// The next message, or null at the end. Only one reader at a time.
    public async ValueTask<Message?> Read(CancellationToken stop = default)
    {
        Interlocked.Exchange(ref heard, Environment.TickCount64);
        isListening = true;
        while (true)
        {
            var result = await reader.ReadAsync(stop);
            Interlocked.Exchange(ref heard, Environment.TickCount64);
            var arrived = result.Buffer;
            if (Frame.TryTake(ref arrived, longestFrame, out var message))
            {
                reader.AdvanceTo(arrived.Start);
                if (message!.Kind != MessageKind.Ping)
                {
                    isListening = false;
                    return message;
                }
                session?.Confirm(message.Long(ParameterCode.FrameCount));
                if (message.Has(ParameterCode.ResponseTime))
                    session?.HearTime(message.Long(ParameterCode.ResponseTime));
                TimeAnswer(message);
                continue;
            }
            reader.AdvanceTo(arrived.Start, arrived.End);
            if (result.IsCompleted)
                return null;
        }
    }

    public ValueTask Write(Message message, CancellationToken stop = default) => stream.WriteAsync(Frame.Pack(message), stop);

    /// Sends what the session holds and will hold, until the connection breaks.
    public async Task WriteSession(Session session, CancellationToken stop = default)
    {
        this.session = session;
        for (var next = session.Confirmed; ;)
        {
            var more = session.More(next);
            if (isPingDue || Interlocked.Read(ref question) != 0)
                await WritePing(session, stop);
            else if (session.Take(next) is { } frame)
            {
                await stream.WriteAsync(frame, stop);
                next++;
            }
            else if (Interlocked.Exchange(ref picture, null) is { } newest)
                await Write(newest, stop);
            else
                await more.WaitAsync(stop);
        }
    }

    /// Shows the player his battle. On a slow line the next picture replaces this one.
    public void Show(Message next)
    {
        Interlocked.Exchange(ref picture, next);
        session?.Wake();
    }

    /// Called once a second by the owner. A server tells its time.
    public void Ping(DateTime clock = default)
    {
        this.clock = clock.Ticks;
        isPingDue = true;
        session?.Wake();
    }

    /// The same, and the other side answers at once: that tells how long the way is.
    public void Ask()
    {
        Interlocked.CompareExchange(ref asked, Now, 0);
        Ping();
    }

    public void Dispose() => stream.Dispose();

    private ValueTask WritePing(Session session, CancellationToken stop)
    {
        var ping = new Message(MessageKind.Ping, 0) { [ParameterCode.FrameCount] = session.Received };
        if (isPingDue)
        {
            isPingDue = false;
            if (clock != 0)
                ping[ParameterCode.ResponseTime] = clock;
            if (Interlocked.Read(ref asked) is var mine and not 0)
                ping[ParameterCode.Param_1] = mine;
        }
        if (Interlocked.Exchange(ref question, 0) is var theirs and not 0)
            ping[ParameterCode.Param_2] = theirs;
        return Write(ping, stop);
    }

    private void TimeAnswer(Message ping)
    {
        if (ping.Has(ParameterCode.Param_1))
        {
            Interlocked.Exchange(ref question, ping.Long(ParameterCode.Param_1));
            session?.Wake();
        }
        if (ping.Has(ParameterCode.Param_2) && ping.Long(ParameterCode.Param_2) is var mine && mine == Interlocked.Read(ref asked))
        {
            roundTrip = (int)(Now - mine);
            Interlocked.Exchange(ref asked, 0);
        }
    }
}
