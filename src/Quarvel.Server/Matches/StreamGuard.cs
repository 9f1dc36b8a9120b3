/*
 * Ties each datagram to a seat by the seal it carries. Expect enters a seat under the id of its
 * seal; an inbound datagram is looked up by that id and opened, and its sender's address becomes
 * the seat's place. Outbound datagrams carry no id yet, so their seat is found by that address.
 */
using System.Collections.Concurrent;
using System.Net;
using LiteNetLib.Layers;

namespace Quarvel.Server;

/// Lets in only datagrams that were sealed with the key of a seat, and seals what goes back there.
internal sealed class StreamGuard() : PacketLayerBase(StreamSeal.Length)
{
    /// So long a farewell may take.
    private static readonly TimeSpan Farewell = TimeSpan.FromSeconds(5);

    private readonly ConcurrentDictionary<long, Seat> expected = new();
    private readonly ConcurrentDictionary<(IPAddress, int), Seat> places = new();

    public bool IsExpecting => !expected.IsEmpty;

    public void Expect(Seat seat) => expected[seat.Seal.Id] = seat;

    /// <summary>
    /// The entry is found by the seal that the seat holds now, so this must come before a change of
    /// its key.
    /// </summary>
    public void Forget(Seat seat)
    {
        expected.TryRemove(seat.Seal.Id, out _);
        // The address stays known for five seconds so that last datagrams are still sealed. The
        // pair is removed only if the address still belongs to this seat.
        if (seat.Place is { } place)
            Task.Delay(Farewell).ContinueWith(_ => places.TryRemove(KeyValuePair.Create(place, seat)), TaskScheduler.Default);
    }

    /// Whoever speaks from there has shown the key of this seat.
    public Seat? Find(IPEndPoint player) => places.GetValueOrDefault((player.Address, player.Port));

    public override void ProcessInboundPacket(ref IPEndPoint endPoint, ref byte[] data, ref int length)
    {
        var datagram = data.AsSpan(0, length);
        if (!expected.TryGetValue(StreamSeal.IdOf(datagram), out var seat) || !seat.Seal.Open(datagram))
        {
            // With length 0 LiteNetLib drops the datagram.
            length = 0;
            return;
        }
        length -= StreamSeal.Length;
        var place = (endPoint.Address, endPoint.Port);
        if (seat.Place == place)
            return;
        // A player whose address changes keeps his seat; only the old place goes.
        if (seat.Place is { } last)
            places.TryRemove(KeyValuePair.Create(last, seat));
        seat.Place = place;
        places[place] = seat;
    }

    public override void ProcessOutBoundPacket(ref IPEndPoint endPoint, ref byte[] data, ref int offset, ref int length)
    {
        length += StreamSeal.Length;
        if (Find(endPoint) is { } seat)
            seat.Seal.Close(data.AsSpan(offset, length));
    }
}
