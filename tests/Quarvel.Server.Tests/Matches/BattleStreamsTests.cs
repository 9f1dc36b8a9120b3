using System.Diagnostics;

namespace Quarvel.Tests.Matches;

public class BattleStreamsTests
{
    /// A player has one key for all of his battles, and the last one is put away some seconds after its end.
    [Fact]
    public void Putting_a_battle_away_leaves_the_next_one_open()
    {
        using var streams = new BattleStreams(new() { Folder = "", UdpPort = 0 });
        Seat Seat() => new(new(EventCode.TableInfo) { [ParameterCode.UserId] = "player-1" }, null, "key");
        var (last, next) = (Seat(), Seat());
        streams.Expect(last, "key");
        streams.Expect(next, "key");
        streams.Forget(last);
        Assert.Equal(StatusCode.Connect, Knock(streams));

        streams.Forget(next);
        Assert.NotEqual(StatusCode.Connect, Knock(streams));
    }

    private static StatusCode? Knock(BattleStreams streams)
    {
        var ears = new Ears();
        var peer = new UdpPeer(ears, new() { Token = "key" });
        peer.Connect("127.0.0.1:" + streams.Port, Link.Application);
        for (var clock = Stopwatch.StartNew(); ears.First is null && clock.Elapsed < TimeSpan.FromSeconds(10); Thread.Sleep(1))
            peer.Service();
        peer.Disconnect();
        return ears.First;
    }

    private sealed class Ears : IPeerListener
    {
        public StatusCode? First { get; private set; }

        public void OnStatusChanged(StatusCode status) => First ??= status;

        public void OnOperationResponse(Message response)
        {
        }

        public void OnEvent(Message eventData)
        {
        }
    }
}
