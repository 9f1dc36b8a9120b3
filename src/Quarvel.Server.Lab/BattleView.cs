using System.Net;
using System.Net.Sockets;
using LiteNetLib;
using LiteNetLib.Utils;

namespace Quarvel.Server.Lab;

/// A player's stream of one battle. A few threads serve all streams: the usual peer has two of its own.
internal sealed class BattleView : INetEventListener, IDisposable
{
    private const int Pause = 30, Threads = 2;
    private static readonly List<BattleView>[] Views = [.. Enumerable.Range(0, Threads).Select(_ => new List<BattleView>())];
    private static int next;
    private static long snapshots, bytes;

    private readonly NetManager network;
    private readonly string userId;
    private readonly TaskCompletionSource open = new(TaskCreationOptions.RunContinuationsAsynchronously);
    private volatile bool isClosed;

    static BattleView()
    {
        QuietNetwork.Use();
        foreach (var views in Views)
            new Thread(() => Serve(views)) { IsBackground = true, Name = "Streams" }.Start();
    }

    public BattleView(IPEndPoint battles, Client player, string key)
    {
        userId = player.UserId;
        network = new NetManager(this, new SealedStream(key)) { AutoRecycle = true, DisconnectTimeout = 5000, IPv6Enabled = false };
        network.StartInManualMode(IPAddress.Loopback, IPAddress.IPv6Loopback, 0);
        network.Connect(battles, new NetDataWriter());
        var views = Views[(uint)Interlocked.Increment(ref next) % Threads];
        lock (views)
            views.Add(this);
    }

    public static (long Snapshots, long Bytes) Received => (Interlocked.Read(ref snapshots), Interlocked.Read(ref bytes));

    public Task Open => open.Task.WaitAsync(TimeSpan.FromSeconds(10));

    public void Dispose() => isClosed = true;

    private static void Serve(List<BattleView> views)
    {
        for (var last = Environment.TickCount64; ; Thread.Sleep(Pause))
        {
            var now = Environment.TickCount64;
            BattleView[] all;
            lock (views)
            {
                foreach (var closed in views.Where(view => view.isClosed))
                    closed.network.Stop();
                views.RemoveAll(view => view.isClosed);
                all = [.. views];
            }
            foreach (var view in all)
            {
                view.network.PollEvents();
                view.network.ManualUpdate(now - last);
            }
            last = now;
        }
    }

    void INetEventListener.OnPeerConnected(NetPeer peer) =>
        peer.Send(Frame.Pack(new(OperationsCode.Login) { [ParameterCode.UserId] = userId }).AsSpan(Frame.Head), DeliveryMethod.ReliableOrdered);

    void INetEventListener.OnNetworkReceive(NetPeer peer, NetPacketReader reader, byte channelNumber, DeliveryMethod deliveryMethod)
    {
        if (!open.Task.IsCompleted)
            open.TrySetResult();
        Interlocked.Increment(ref snapshots);
        Interlocked.Add(ref bytes, reader.AvailableBytes);
    }

    void INetEventListener.OnPeerDisconnected(NetPeer peer, DisconnectInfo disconnectInfo)
    {
    }

    void INetEventListener.OnConnectionRequest(ConnectionRequest request) => request.RejectForce();

    void INetEventListener.OnNetworkError(IPEndPoint endPoint, SocketError socketError)
    {
    }

    void INetEventListener.OnNetworkReceiveUnconnected(IPEndPoint remoteEndPoint, NetPacketReader reader, UnconnectedMessageType messageType)
    {
    }

    void INetEventListener.OnNetworkLatencyUpdate(NetPeer peer, int latency)
    {
    }
}
