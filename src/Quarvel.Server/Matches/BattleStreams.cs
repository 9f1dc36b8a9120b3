/*
 * Streams battle snapshots to players over LiteNetLib. Expect gives a seat a key and registers it
 * with the guard; a connection is accepted only when the guard finds a seat for its endpoint, and
 * the peer then carries that seat in its Tag. It becomes the seat's Stream, to which Send writes,
 * only after a login with the seat's user id. UnsyncedEvents lets the listener methods run on the
 * library's threads, so a seat's Stream can change while Send is at work.
 */
using System.Buffers;
using System.Net;
using System.Net.Sockets;
using LiteNetLib;

namespace Quarvel.Server;

/// Shows battles to their players by UDP. Only who holds the key of a seat is heard.
internal sealed class BattleStreams : INetEventListener, IDisposable
{
    private readonly StreamGuard guard = new();
    private readonly NetManager network;

    public BattleStreams(ServerOptions options)
    {
        QuietNetwork.Use();
        // AutoRecycle takes the reader back after each callback, so nothing may hold on to it or
        // its bytes.
        network = new NetManager(this, guard) { UnsyncedEvents = true, AutoRecycle = true, DisconnectTimeout = 5000, IPv6Enabled = options.Door.AddressFamily == AddressFamily.InterNetworkV6 };
        // Start wants an address of each family. An IPv4 door leaves IPv6 switched off, so its
        // second address is idle; the IPv6 wildcard opens both families; another IPv6 address
        // leaves IPv4 on loopback only.
        var (door, door6) = options.Door switch
        {
            { AddressFamily: AddressFamily.InterNetwork } only => (only, IPAddress.IPv6Any),
            var both when both.Equals(IPAddress.IPv6Any) => (IPAddress.Any, both),
            var here => (IPAddress.Loopback, here),
        };
        if (!network.Start(door, door6, options.UdpPort) && options.NeedsUdp)
            throw new SocketException((int)SocketError.AddressAlreadyInUse);
    }

    public int Port => network.LocalPort;
    public bool HasBattles => guard.IsExpecting;

    /// Gives the seat a new key; whoever watched with the last one sees nothing more.
    public void Expect(Seat seat)
    {
        if (seat.StreamKey != "")
            Forget(seat);
        // The key must change before the guard is told, or the seat would be registered with the
        // old one.
        seat.ChangeKey();
        guard.Expect(seat);
    }

    public void Forget(Seat seat)
    {
        // The guard comes first, so that a client that is cut off can't be let in again at once.
        guard.Forget(seat);
        if (seat.Stream is { } stream)
            network.DisconnectPeer(stream);
    }

    /// A snapshot is sent once: the next one is more worth than the same one again.
    public void Send(Seat[] seats, Message snapshot)
    {
        // Packed for the first seat with a stream and shared by the rest; without streams nothing
        // is packed.
        byte[]? frame = null;
        foreach (var seat in seats)
        {
            // The local copy stays usable when OnPeerDisconnected clears the seat's Stream
            // meanwhile.
            if (!seat.HasStream || seat.Stream is not { } stream)
                continue;
            frame ??= Frame.Pack(snapshot);
            // A big one must be cut, which only reliable datagrams can be.
            var fits = frame.Length - Frame.Head <= stream.GetMaxSinglePacketSize(DeliveryMethod.Unreliable);
            stream.Send(frame.AsSpan(Frame.Head), fits ? DeliveryMethod.Unreliable : DeliveryMethod.ReliableUnordered);
        }
    }

    public void Dispose() => network.Stop();

    void INetEventListener.OnConnectionRequest(ConnectionRequest request)
    {
        if (guard.Find(request.RemoteEndPoint) is { } seat)
            request.Accept().Tag = seat;
        else
            request.RejectForce();
    }

    void INetEventListener.OnNetworkReceive(NetPeer peer, NetPacketReader reader, byte channelNumber, DeliveryMethod deliveryMethod)
    {
        try
        {
            var login = Frame.Unpack(new ReadOnlySequence<byte>(reader.GetRemainingBytesSegment()));
            if (login.Kind != MessageKind.Operation || login.Operation != OperationsCode.Login || peer.Tag is not Seat seat)
                return;
            // A wrong id is answered with PlayerInvalid but keeps its connection; a repeated right
            // one is just confirmed again.
            var isHis = login.Text(ParameterCode.UserId) == seat.UserId;
            if (isHis && seat.Stream != peer)
            {
                // The newest one counts: the older one may hang for a while.
                if (seat.Stream is { } older)
                    network.DisconnectPeerForce(older);
                seat.Stream = peer;
            }
            var answer = new Message(OperationsCode.Login) { ReturnCode = (short)(isHis ? ErrorCode.Ok : ErrorCode.PlayerInvalid) };
            peer.Send(Frame.Pack(answer).AsSpan(Frame.Head), DeliveryMethod.ReliableOrdered);
        }
        catch (Exception e) when (e is InvalidDataException or ParameterException)
        {
            network.DisconnectPeerForce(peer);
        }
    }

    void INetEventListener.OnPeerDisconnected(NetPeer peer, DisconnectInfo disconnectInfo)
    {
        // A replaced peer also reports its end, perhaps after the newer one has taken the seat;
        // without the comparison it would clear the newer stream.
        if (peer.Tag is Seat seat && seat.Stream == peer)
            seat.Stream = null;
    }

    void INetEventListener.OnPeerConnected(NetPeer peer)
    {
    }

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
