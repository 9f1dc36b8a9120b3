using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using Quarvel.Protocol;

namespace Quarvel.Tests.Wire;

public sealed class TcpPeerTests : IPeerListener, IDisposable
{
    private readonly TcpListener server = new(IPAddress.Loopback, 0);
    private readonly Session serverSession = new() { Token = "known" };
    private readonly Session session = new();
    private readonly List<StatusCode> statuses = [];
    private readonly List<int> numbers = [];
    private TcpPeer peer;

    public TcpPeerTests()
    {
        server.Start();
        peer = new TcpPeer(this, session);
    }

    public void Dispose()
    {
        peer.Disconnect();
        server.Dispose();
    }

    [Fact]
    public async Task Nothing_is_lost_or_doubled_when_links_break()
    {
        var atServer = new List<int>();
        for (var round = 0; round < 20; round++)
        {
            peer.Connect(server.LocalEndpoint.ToString()!, Link.Application);
            using var link = await Welcome();
            using var stop = new CancellationTokenSource();
            var writing = link.WriteSession(serverSession, stop.Token);
            for (var i = 0; i < 10; i++)
            {
                peer.Send(Numbered(round * 10 + i));
                serverSession.Send(Numbered(round * 10 + i));
            }
            // Each round breaks somewhere else.
            for (var i = round % 7; i > 0; i--)
                await Receive(link, atServer);
            Until(() => numbers.Count >= round * 5);
            await stop.CancelAsync();
            link.Dispose();
            if (round % 2 == 0)
                Until(() => statuses.LastOrDefault() == StatusCode.Disconnect);
            peer.Disconnect();
            peer = new TcpPeer(this, session);
        }

        peer.Connect(server.LocalEndpoint.ToString()!, Link.Application);
        using var last = await Welcome();
        _ = last.WriteSession(serverSession);
        while (atServer.Count < 200)
            await Receive(last, atServer);
        Until(() => numbers.Count >= 200);
        Assert.Equal(Enumerable.Range(0, 200), atServer);
        Assert.Equal(Enumerable.Range(0, 200), numbers);
    }

    [Fact]
    public async Task Who_is_too_old_hears_it_and_does_not_knock_again()
    {
        peer.Connect(server.LocalEndpoint.ToString()!, "Skarnhold");
        using (var link = new Link(new NetworkStream(await server.AcceptSocketAsync(), true), 1000))
        {
            await link.Read();
            await link.Write(Numbered(7));
        }
        Until(() => numbers.Count > 0);
        await Task.Delay(1200);
        peer.Service();
        Assert.Equal([7], numbers);
        Assert.Empty(statuses);
    }

    [Fact]
    public void A_refused_connect_is_told_after_a_second()
    {
        var address = server.LocalEndpoint.ToString()!;
        server.Stop();
        var clock = Stopwatch.StartNew();
        peer.Connect(address, Link.Application);
        Until(() => statuses.Count > 0);
        Assert.Equal([StatusCode.Disconnect], statuses);
        Assert.InRange(clock.ElapsedMilliseconds, 950, 5000);
    }

    [Fact]
    public async Task A_server_of_this_machine_may_take_long_to_start()
    {
        peer.Connect(server.LocalEndpoint.ToString()!, Link.Application);
        await Task.Delay(Link.Silence + TimeSpan.FromSeconds(2));
        using var link = await Welcome();
        Until(() => statuses.Count > 0);
        Assert.Equal([StatusCode.Connect], statuses);
    }

    [Fact]
    public async Task The_line_tells_how_long_its_way_is()
    {
        peer.Connect(server.LocalEndpoint.ToString()!, Link.Application);
        using var link = await Welcome();
        Assert.Equal(-1, peer.RoundTrip);
        _ = link.WriteSession(serverSession);
        _ = link.Read().AsTask();
        Until(() => peer.RoundTrip >= 0);
        // Less than the second between two questions.
        Assert.InRange(peer.RoundTrip, 0, 900);
    }

    [Theory]
    [InlineData(false, StatusCode.DisconnectByServer)]
    [InlineData(true, StatusCode.ExceptionOnReceive)]
    public async Task After_a_farewell_or_rubbish_the_session_is_forgotten(bool rubbish, StatusCode status)
    {
        peer.Connect(server.LocalEndpoint.ToString()!, Link.Application);
        using var link = await Welcome();
        await link.Write(rubbish ? new Message((MessageKind)99, 0) : new Message(MessageKind.Bye, 0));
        Until(() => statuses.Count == 2);
        Assert.Equal([StatusCode.Connect, status], statuses);
        Assert.Equal("", session.Token);
    }

    /// It hangs up on whoever encrypts, and sends away whoever speaks a newer version.
    [Theory]
    [InlineData("")]
    [InlineData("certificate")]
    public void An_older_server_is_told_from_a_broken_line(string certificate)
    {
        session.Certificate = certificate;
        peer.Connect(server.LocalEndpoint.ToString()!, Link.Application);
        _ = Task.Run(async () =>
        {
            while (true)
                try
                {
                    using var link = new Link(new NetworkStream(await server.AcceptSocketAsync(), true), 1000);
                    await link.Read();
                    await link.Write(new Message(MessageKind.Bye, 0));
                }
                catch (InvalidDataException)
                {
                }
        });
        Until(() => statuses.Count > 0);
        Assert.Equal([StatusCode.OlderServer], statuses);
    }

    [Fact]
    public async Task A_replaced_peer_stays_silent()
    {
        peer.Connect(server.LocalEndpoint.ToString()!, Link.Application);
        using var link = await Welcome();
        Until(() => statuses.Count == 1);
        peer.Disconnect();
        Assert.Null(await link.Read());
        await Task.Delay(50);
        peer.Service();
        Assert.Equal([StatusCode.Connect], statuses);
    }

    void IPeerListener.OnStatusChanged(StatusCode status) => statuses.Add(status);

    void IPeerListener.OnOperationResponse(Message response) => numbers.Add(response.Int(ParameterCode.Param_1));

    void IPeerListener.OnEvent(Message eventData)
    {
    }

    private static Message Numbered(int number) => new(OperationsCode.Quantity) { [ParameterCode.Param_1] = number };

    private async Task<Link> Welcome()
    {
        var link = new Link(new NetworkStream(await server.AcceptSocketAsync(), true), 1000);
        var hello = await link.Read();
        Assert.Equal(Link.Application, hello!.Text(ParameterCode.Param_1));
        Assert.True(serverSession.Confirm(hello.Long(ParameterCode.FrameCount)));
        await link.Write(Link.Greeting(MessageKind.Welcome, Link.Application, serverSession));
        return link;
    }

    private async Task Receive(Link link, List<int> atServer)
    {
        atServer.Add((await link.Read())!.Int(ParameterCode.Param_1));
        serverSession.CountReceived();
    }

    private void Until(Func<bool> done)
    {
        for (var clock = Stopwatch.StartNew(); !done(); Thread.Sleep(1))
        {
            Assert.True(clock.Elapsed < TimeSpan.FromSeconds(20), "It doesn't happen");
            peer.Service();
        }
    }
}
