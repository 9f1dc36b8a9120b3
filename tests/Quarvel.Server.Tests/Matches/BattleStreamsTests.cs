/*
 * Checks who may open the UDP stream that carries a battle to a seat. Expect gives a seat its key
 * and Forget withdraws it, and Opens plays the client, trying a key against a port until a first
 * status arrives or its patience ends. The tests share one BattleStreams and one seat per test
 * instance, and Dispose frees the port afterwards.
 */
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;

namespace Quarvel.Tests.Matches;

public sealed class BattleStreamsTests : IDisposable
{
    /// <summary>
    /// Port 0 lets the system choose a free port, which is then read from streams.Port.
    /// </summary>
    private readonly BattleStreams streams = new(new() { Folder = "", UdpPort = 0 });
    private readonly Seat seat = new(new(EventCode.TableInfo) { [ParameterCode.UserId] = "player-1" }, null);

    public void Dispose() => streams.Dispose();

    [Fact]
    public void Only_the_key_of_a_seat_opens_its_stream_and_only_until_it_is_changed()
    {
        streams.Expect(seat);
        var first = seat.StreamKey;
        Assert.True(Opens(first, streams.Port));
        // The same key opens a second time, so a player who lost his stream can come back with it.
        Assert.True(Opens(first, streams.Port));
        // Whose key it claims to be stands in front; the rest is a guess.
        Assert.False(Opens(first[..12] + StreamSeal.NewKey()[12..], streams.Port, patience: 1));

        // Expecting the seat again replaces its key, and the old one stops working at once.
        streams.Expect(seat);
        Assert.False(Opens(first, streams.Port, patience: 1));
        Assert.True(Opens(seat.StreamKey, streams.Port));
        streams.Forget(seat);
        Assert.False(Opens(seat.StreamKey, streams.Port, patience: 1));
    }

    [Fact]
    public void A_taken_port_stops_only_a_server_that_needs_it()
    {
        var options = new ServerOptions { Folder = "", UdpPort = streams.Port };
        Assert.Throws<SocketException>(() => new BattleStreams(options));
        // Without its port it still accepts seats and messages, but no seat ever gets a stream.
        using var without = new BattleStreams(options with { NeedsUdp = false });
        without.Expect(seat);
        without.Send([seat], new(EventCode.Snapshot));
        Assert.False(seat.HasStream);
    }

    /// Somebody between player and server writes down what the player sends, and says the same from elsewhere.
    [Fact]
    public async Task Recorded_datagrams_open_nothing()
    {
        streams.Expect(seat);
        var server = new IPEndPoint(IPAddress.Loopback, streams.Port);
        using UdpClient between = new(new IPEndPoint(IPAddress.Loopback, 0)), away = new(new IPEndPoint(IPAddress.Loopback, 0)), thief = new(new IPEndPoint(IPAddress.Loopback, 0));
        var records = new List<byte[]>();
        IPEndPoint? player = null;
        // This relay stands between player and server: it takes what the player sends to between,
        // writes it down and passes it on from away. The player's address is noted before
        // forwarding, so it is known when the other loop brings the first answer back.
        _ = Task.Run(async () =>
        {
            while (true)
            {
                var datagram = await between.ReceiveAsync();
                player = datagram.RemoteEndPoint;
                records.Add(datagram.Buffer);
                await away.SendAsync(datagram.Buffer, server);
            }
        });
        _ = Task.Run(async () =>
        {
            while (true)
                await between.SendAsync((await away.ReceiveAsync()).Buffer, player);
        });
        // The connection has to succeed through the relay, or the records would not hold a
        // complete opening.
        Assert.True(Opens(seat.StreamKey, ((IPEndPoint)between.Client.LocalEndPoint!).Port));

        Assert.NotEmpty(records);
        // ToArray takes a copy, because the relay may still be adding records while they are sent.
        foreach (var record in records.ToArray())
            await thief.SendAsync(record, server);
        var answer = thief.ReceiveAsync();
        // Silence for one second counts as a refusal; any datagram back to the thief fails the
        // test.
        Assert.NotEqual(answer, await Task.WhenAny(answer, Task.Delay(1000)));
    }

    /// <summary>
    /// Patience is in seconds. A case that should succeed may take up to 20 and ends as soon as it
    /// does, while one that should fail passes 1, since it may have to wait to the end.
    /// </summary>
    private static bool Opens(string key, int port, int patience = 20)
    {
        var ears = new Ears();
        var peer = new UdpPeer(ears, key);
        peer.Connect("127.0.0.1:" + port, Link.Application);
        // The peer does its work only inside Service, so it is called about every millisecond
        // until Ears has heard something.
        for (var clock = Stopwatch.StartNew(); ears.First is null && clock.Elapsed < TimeSpan.FromSeconds(patience); Thread.Sleep(1))
            peer.Service();
        peer.Disconnect();
        return ears.First == StatusCode.Connect;
    }

    private sealed class Ears : IPeerListener
    {
        public StatusCode? First { get; private set; }

        /// <summary>
        /// Only the first status is kept, so the later Disconnect cannot hide an earlier Connect.
        /// </summary>
        public void OnStatusChanged(StatusCode status) => First ??= status;

        public void OnOperationResponse(Message response)
        {
        }

        public void OnEvent(Message eventData)
        {
        }
    }
}
