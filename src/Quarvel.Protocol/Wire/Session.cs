using System.Net;

namespace Quarvel.Protocol;

/// What outlives a broken connection: the token by which the server knows the player again, and whatever was sent
/// but may not have arrived. Both sides keep one and count the messages they have received.
public sealed class Session
{
    /// More than this unconfirmed, and the other side has stopped reading.
    public const int MostBytesWaiting = 1 << 20;

    private readonly Lock door = new();
    private readonly List<byte[]> frames = [];
    private long confirmed;
    private long received;
    private long serverTicks;
    private TaskCompletionSource? waiting;

    public string Token { get; set; } = "";

    /// The fingerprint of the server's certificate. While it is "" the first one that comes is believed.
    public string Certificate { get; set; } = "";

    /// What the player calls the server; its address serves as well.
    public string ServerName { get; set; } = "";

    /// Where the last line led, whatever name the player gave.
    public IPAddress? ServerAddress
    {
        get;
        internal set => field = value is { IsIPv4MappedToIPv6: true } ? value.MapToIPv4() : value;
    }

    /// What the server's clock showed when it last spoke.
    public DateTime? ServerTime => Interlocked.Read(ref serverTicks) is > 0 and var ticks ? new(ticks, DateTimeKind.Utc) : null;

    public long Received => Interlocked.Read(ref received);

    public int BytesWaiting { get; private set; }

    public void CountReceived() => Interlocked.Increment(ref received);

    public void Send(Message message) => Send(Frame.Pack(message));

    public void Send(byte[] frame)
    {
        lock (door)
        {
            frames.Add(frame);
            BytesWaiting += frame.Length;
        }
        Wake();
    }

    /// The other side has this many messages. False when it can't be: then the session cannot go on.
    public bool Confirm(long count)
    {
        lock (door)
        {
            if (count < confirmed || count > confirmed + frames.Count)
                return false;
            var arrived = (int)(count - confirmed);
            for (var i = 0; i < arrived; i++)
                BytesWaiting -= frames[i].Length;
            frames.RemoveRange(0, arrived);
            confirmed = count;
            return true;
        }
    }

    /// Forgets everything: the server doesn't know this session any more.
    public void Reset()
    {
        lock (door)
        {
            frames.Clear();
            BytesWaiting = 0;
            Token = "";
            confirmed = received = 0;
        }
    }

    internal void HearTime(long ticks)
    {
        if (ticks > 0 && ticks < DateTime.MaxValue.Ticks)
            Interlocked.Exchange(ref serverTicks, ticks);
    }

    internal long Confirmed
    {
        get { lock (door) return confirmed; }
    }

    /// Frame number `next`, or null when there is none yet.
    internal byte[]? Take(long next)
    {
        lock (door)
            return next >= confirmed && next < confirmed + frames.Count ? frames[(int)(next - confirmed)] : null;
    }

    /// Ends when there is something to write after frame `next`, or when somebody calls `Wake`.
    internal Task More(long next)
    {
        lock (door)
            return next < confirmed + frames.Count
                ? Task.CompletedTask
                : (waiting ??= new(TaskCreationOptions.RunContinuationsAsynchronously)).Task;
    }

    internal void Wake()
    {
        TaskCompletionSource? sleeper;
        lock (door)
            (sleeper, waiting) = (waiting, null);
        sleeper?.TrySetResult();
    }
}
