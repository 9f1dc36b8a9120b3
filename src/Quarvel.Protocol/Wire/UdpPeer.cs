/*
 * Links one battle server to an IPeerListener over UDP, through LiteNetLib. After Connect, the
 * caller has to keep calling Service: PollEvents runs the callbacks below, and these turn library
 * events into status codes, events or responses for the listener. Disconnect ends the object's
 * use, because isClosed is not cleared again and silences both polling and reports.
 */
using System.Buffers;
using System.Net;
using System.Net.Sockets;
using LiteNetLib;
using LiteNetLib.Utils;

namespace Quarvel.Protocol;

/// The player's connection to a battle, with the key that the server gave him for it.
public sealed class UdpPeer : IServerPeer, INetEventListener
{
    /// <summary>
    /// In milliseconds. With a round trip of 80, a silence of 600 still shows 80, while one of 900
    /// shows 900.
    /// </summary>
    private const float LongestPause = 600;

    private readonly IPeerListener listener;
    private readonly NetManager network;
    /// <summary>
    /// isTimed turns true with the first latency update; until then RoundTrip answers -1 instead of
    /// an unmeasured zero.
    /// </summary>
    private bool isClosed, isTimed;

    public UdpPeer(IPeerListener listener, string key)
    {
        this.listener = listener;
        // AutoRecycle takes a reader back once OnNetworkReceive returns, so its bytes must not be
        // used later.
        network = new NetManager(this, new SealedStream(key)) { AutoRecycle = true, DisconnectTimeout = 5000 };
        QuietNetwork.Use();
    }

    /// Pictures come five times a second: when none has come for a while, that is how long it takes.
    public int RoundTrip => network.FirstPeer is { } server && isTimed ? Math.Max(server.RoundTripTime, server.TimeSinceLastPacket > LongestPause ? (int)server.TimeSinceLastPacket : 0) : -1;

    public void Connect(string address, string applicationName)
    {
        var (host, port) = Address.Split(address);
        // Has to be set before Start, which opens the sockets.
        network.IPv6Enabled = host.Contains(':');
        network.Start();
        network.Connect(host, port, new NetDataWriter());
    }

    /// <summary>
    /// Without a peer the request is dropped silently. The first Frame.Head bytes of the packed
    /// array are not sent.
    /// </summary>
    public void Send(Message request) =>
        network.FirstPeer?.Send(Frame.Pack(request).AsSpan(Frame.Head), DeliveryMethod.ReliableOrdered);

    public void Service()
    {
        if (!isClosed)
            network.PollEvents();
    }

    public void Disconnect()
    {
        isClosed = true;
        // It waits for its threads, which the game's frame should not.
        Task.Run(() => network.Stop());
    }

    void INetEventListener.OnPeerConnected(NetPeer peer) => Report(StatusCode.Connect);

    void INetEventListener.OnPeerDisconnected(NetPeer peer, DisconnectInfo disconnectInfo) => Report(disconnectInfo.Reason switch
    {
        DisconnectReason.Timeout => StatusCode.TimeoutDisconnect,
        DisconnectReason.RemoteConnectionClose => StatusCode.DisconnectByServer,
        _ => StatusCode.Disconnect,
    });

    void INetEventListener.OnNetworkReceive(NetPeer peer, NetPacketReader reader, byte channelNumber, DeliveryMethod deliveryMethod)
    {
        // One PollEvents call can deliver several packets, and the listener may disconnect while
        // handling an earlier one.
        if (isClosed)
            return;
        Message message;
        try
        {
            message = Frame.Unpack(new ReadOnlySequence<byte>(reader.GetRemainingBytesSegment()));
        }
        catch (InvalidDataException)
        {
            // An unreadable packet costs only itself: the listener hears of it and the connection
            // stays open.
            Report(StatusCode.ExceptionOnReceive);
            return;
        }
        if (message.Kind == MessageKind.Event)
            listener.OnEvent(message);
        else
            listener.OnOperationResponse(message);
    }

    void INetEventListener.OnConnectionRequest(ConnectionRequest request) => request.Reject();

    void INetEventListener.OnNetworkError(IPEndPoint endPoint, SocketError socketError)
    {
    }

    void INetEventListener.OnNetworkReceiveUnconnected(IPEndPoint remoteEndPoint, NetPacketReader reader, UnconnectedMessageType messageType)
    {
    }

    void INetEventListener.OnNetworkLatencyUpdate(NetPeer peer, int latency) => isTimed = true;

    private void Report(StatusCode status)
    {
        if (!isClosed)
            listener.OnStatusChanged(status);
    }
}
