/*
 * Starts a real server on this machine and speaks to it as a game does, mostly through TestPlayer
 * and in places through bare sockets and Link where a wrong or older client is needed. The tests
 * tell two things apart: a link, which may break and be replaced, and a session, which lives on
 * across links until the server ends it. TestPlayer gathers messages in Heard and link events in
 * Statuses, and Ask, Refused, Hear and Until wait on them. The remaining tests cover storage
 * failures, rubbish input, account linking and the addresses a server can use.
 */
using System.Net;
using System.Net.Sockets;

namespace Quarvel.Tests.Gateway;

public class GameServerTests
{
    [Fact]
    public async Task A_new_player_comes_in_and_is_known_after_a_restart()
    {
        await using var server = await TestServer.Start();
        using var player = new TestPlayer(server);
        Assert.InRange(player.Ask(new(OperationsCode.ConfigVersion)).Int(ParameterCode.ConfigVersionCounter), 1, int.MaxValue);
        Assert.StartsWith("[{", player.Ask(new(OperationsCode.Config)).Text(ParameterCode.ConfigCards));
        // Before the login only requests such as the configuration are answered; this one needs a
        // player.
        Assert.Equal(ErrorCode.PlayerInvalid, player.Refused(new(OperationsCode.Leaderboard)));

        var login = player.Login();
        Assert.Equal((100, 1), (login.Int(ParameterCode.Status), login.Int(ParameterCode.Arena)));
        Assert.Equal("Player" + login.Text(ParameterCode.FakeId), login.Text(ParameterCode.UserName));
        player.Hear(OperationsCode.ChestSlot);
        player.Ask(new(OperationsCode.ChangeName) { [ParameterCode.UserName] = "Ada", [ParameterCode.isFree] = true });
        Assert.Equal(ErrorCode.RequestNotImplement, player.Refused(new(OperationsCode.ResetDatabase)));

        await server.Announce(5, "10 min");
        Assert.Equal(5, player.Hear(EventCode.Maintenance).Int(ParameterCode.TimeMaintenance));
        await server.Restart();
        // The order matters. The restart first breaks the link only, the next Connect offers a
        // session that the new server does not know and is told so, and only the Connect after
        // that begins a new one.
        player.Until(() => player.Statuses.Contains(StatusCode.Disconnect), "the end of the link");
        player.Connect();
        player.Until(() => player.Statuses.Contains(StatusCode.DisconnectByServer), "the end of the session");
        player.Connect();
        // The name was changed before the restart, so it must have been stored by then.
        Assert.Equal("Ada", player.Login().Text(ParameterCode.UserName));
    }

    [Fact]
    public async Task Broken_links_lose_and_double_nothing()
    {
        await using var server = await TestServer.Start();
        using var player = new TestPlayer(server);
        player.Login();
        for (var i = 0; i < 30; i++)
        {
            player.Send(new(OperationsCode.ChangeAvatar) { [ParameterCode.AvatarId] = i });
            // The link is replaced right after sending 0, 3, 6 and so on, ten times in all, while
            // requests and answers may still be on their way.
            if (i % 3 == 0)
                player.Connect();
        }
        for (var i = 0; i < 30; i++)
            player.Hear(OperationsCode.ChangeAvatar);
        // The last avatar sent was 29. Any other number would mean that a request was lost or
        // carried out too late.
        Assert.Equal(29, player.Login().Int(ParameterCode.AvatarId));
        // Hearing 30 answers above shows that none is missing; the count shows that none came
        // twice.
        Assert.Equal(30, player.Heard.Count(message => message.Operation == OperationsCode.ChangeAvatar && message.Kind == MessageKind.Operation));
    }

    /// Else his game would wait for the answer for ever, or search for an opponent in vain.
    [Theory]
    [InlineData(OperationsCode.ChangeAvatar)]
    [InlineData(OperationsCode.FindMatch)]
    public async Task What_cannot_be_stored_ends_the_session_and_not_only_the_link(OperationsCode wish)
    {
        await using var server = await TestServer.Start();
        using var player = new TestPlayer(server);
        player.Login();
        // Comes after the login, which itself needs to store the player.
        server.LoseRecords();
        // The one message carries the parameters of both operations, so the same line serves both
        // cases.
        player.Send(new(wish) { [ParameterCode.AvatarId] = 3, [ParameterCode.GameMode] = 0, [ParameterCode.MatchMakingTime] = 2f, [ParameterCode.Param_2] = 0 });
        player.Until(() => player.Statuses.Contains(StatusCode.DisconnectByServer), "the end of the session");
        // The player must not be told of a success that was never stored.
        Assert.DoesNotContain(player.Heard, message => message.Kind == MessageKind.Operation && message.Operation == wish);
    }

    [Fact]
    public async Task Who_cannot_be_stored_hears_it_at_the_login_and_may_ask_again()
    {
        await using var server = await TestServer.Start();
        using var player = new TestPlayer(server);
        server.LoseRecords();
        Assert.Equal(ErrorCode.NothingStored, player.Refuse("key"));
        // The second try meets the same refusal instead of a closed session, so the player can go
        // on asking until storing works again.
        Assert.Equal(ErrorCode.NothingStored, player.Refuse("key"));
    }

    [Fact]
    public async Task Who_logs_in_elsewhere_ends_the_older_visit()
    {
        await using var server = await TestServer.Start();
        using var first = new TestPlayer(server);
        first.Login();
        using var second = new TestPlayer(server, first.UserId);
        second.Login();
        Assert.Equal(ErrorCode.LoginOtherDevice, (ErrorCode)first.Hear(OperationsCode.Error).ReturnCode);
        // The older visit has lost its player, so its requests are treated as those of somebody
        // who never logged in.
        Assert.Equal(ErrorCode.PlayerInvalid, first.Refused(new(OperationsCode.ChangeAvatar) { [ParameterCode.AvatarId] = 3 }));
    }

    [Fact]
    public async Task Rubbish_harms_nobody()
    {
        await using var server = await TestServer.Start();
        using var player = new TestPlayer(server);
        player.Login();
        var random = new Random(1);
        for (var i = 0; i < 200; i++)
        {
            using var stranger = new Socket(SocketType.Stream, ProtocolType.Tcp);
            await stranger.ConnectAsync("127.0.0.1", server.TcpPort);
            // Even rounds send random bytes, odd ones a well-formed login with the id of the real
            // player but no greeting before it. If that login counted, it would end his visit, as
            // a login from elsewhere does.
            var rubbish = i % 2 == 0 ? new byte[random.Next(1, 3000)] : Frame.Pack(new(OperationsCode.Login) { [ParameterCode.UserId] = player.UserId });
            if (i % 2 == 0)
                random.NextBytes(rubbish);
            await stranger.SendAsync(rubbish);
        }
        using (var stranger = new UdpClient("127.0.0.1", server.UdpPort))
            for (var i = 0; i < 2000; i++)
            {
                var datagram = new byte[random.Next(1, 1400)];
                random.NextBytes(datagram);
                // The low five bits say what kind of datagram it is.
                datagram[0] = (byte)(i % 32);
                // The first byte runs through 0 to 31, so each of the 32 values of those five bits
                // comes at least 62 times in 2000 datagrams.
                await stranger.SendAsync(datagram);
            }
        // Without an avatar id the request is refused for its parameters and not for a missing
        // player, which shows that he is still logged in.
        Assert.Equal(ErrorCode.InvalidParameters, player.Refused(new(OperationsCode.ChangeAvatar)));
        player.Ask(new(OperationsCode.ChangeAvatar) { [ParameterCode.AvatarId] = 3 });
    }

    [Fact]
    public async Task A_damaged_message_ends_the_link_but_not_the_session()
    {
        await using var server = await TestServer.Start();
        // Both rounds share this session. The first Welcome hands it a token, and the second
        // greeting shows that token over a new socket.
        var session = new Session();
        for (var i = 0; i < 2; i++)
        {
            using var socket = new Socket(SocketType.Stream, ProtocolType.Tcp);
            await socket.ConnectAsync("127.0.0.1", server.TcpPort);
            using var link = new Link(new NetworkStream(socket), 1000);
            await link.Write(Link.Greeting(MessageKind.Hello, Link.Application, session));
            var welcome = await link.Read();
            Assert.Equal(MessageKind.Welcome, welcome?.Kind);
            session.Token = welcome!.Text(ParameterCode.TokenId);
            await link.Write(new Message(MessageKind.Ping, 0));
            // Null means that the server has closed the link. The second round then has to be
            // welcomed again, since the session goes on.
            Assert.Null(await link.Read());
        }
    }

    [Fact]
    public async Task An_older_game_hears_which_one_it_needs()
    {
        await using var server = await TestServer.Start();
        using var socket = new Socket(SocketType.Stream, ProtocolType.Tcp);
        await socket.ConnectAsync("127.0.0.1", server.TcpPort);
        using var link = new Link(new NetworkStream(socket), 1000);
        var hello = Link.Greeting(MessageKind.Hello, Link.Application, new Session());
        // One version below the current one is enough to be sent away: the answer names the
        // version needed, and then the link ends.
        hello[ParameterCode.VersionClient] = Link.ProtocolVersion - 1;
        await link.Write(hello);
        Assert.NotEqual("", (await link.Read())!.Text(ParameterCode.AndroidVersion));
        Assert.Null(await link.Read());
    }

    [Fact]
    public async Task An_id_of_another_service_belongs_to_one_account()
    {
        await using var server = await TestServer.Start();
        using var a = new TestPlayer(server);
        using var b = new TestPlayer(server);
        a.Login();
        b.Login();
        var link = new Message(OperationsCode.LinkAccountSocial) { [ParameterCode.SocialId] = "someone" };
        a.Ask(link);
        Assert.Equal(ErrorCode.LinkedAccSameId, a.Refused(link));
        // Sent without waiting for its own answer, because the reply comes under another
        // operation, LinkAccountFail, and names the account that already has the id.
        b.Send(link);
        Assert.Equal(a.UserId, b.Hear(OperationsCode.LinkAccountFail).Text(ParameterCode.UserId));
    }

    /// Routers and clouds lead there by addresses that the machine has never heard of.
    [Theory]
    [InlineData("127.0.0.1", "127.0.0.1")]
    [InlineData("203.0.113.7:4530", "203.0.113.7")]
    [InlineData("play.example.org:4530", "play.example.org")]
    [InlineData("[2001:db8::7]:4530", "2001:db8::7")]
    public async Task It_is_where_the_player_found_it(string used, string answer)
    {
        // Bound to every address, the server has none of its own to name, so the answer can only
        // come from the Host header, without port and brackets.
        await using var server = await TestServer.Start(address: IPAddress.Any);
        using var web = new HttpClient();
        web.DefaultRequestHeaders.TryAddWithoutValidation("Host", used);
        Assert.Equal(answer, await web.GetStringAsync($"http://127.0.0.1:{server.TcpPort}/getip?ver=1.0.0"));
    }

    [Theory]
    [InlineData("127.0.0.1")]
    [InlineData("::1")]
    public async Task Who_gets_no_datagrams_sees_his_battle_over_the_line_to_the_lobby(string address)
    {
        // The second case reaches a server started on IPAddress.Any over IPv6, so it has to listen
        // there too.
        await using var server = await TestServer.Start(address: IPAddress.Any);
        using var player = new TestPlayer(server, address: address);
        player.Login();
        // An empty address tells the game that there is no separate battle stream, and the
        // snapshots then come over the link to the lobby.
        Assert.Equal("", player.Fight(patience: 0, watches: false).Text(ParameterCode.GameServerIP));
        for (var i = 0; i < 3; i++)
            player.Hear(EventCode.Snapshot);

        // Nobody has counted the pictures: the session goes on.
        player.Connect();
        player.Hear(EventCode.Snapshot);
        // The team to surrender for stands in the latest Matching event, so it is looked up among
        // what was heard.
        player.Surrender(player.Heard.Last(message => message is { Kind: MessageKind.Event, Event: EventCode.Matching }).Int(ParameterCode.TeamId));
        player.Hear(EventCode.GameOver);
        Assert.DoesNotContain(StatusCode.DisconnectByServer, player.Statuses);
    }

    [Theory]
    [InlineData("0.0.0.0", true)]
    [InlineData("::", true)]
    [InlineData("203.0.113.7", true)]
    [InlineData("2001:db8::7", true)]
    [InlineData("0.0.0.7", false)]
    [InlineData("224.0.0.1", false)]
    [InlineData("255.255.255.255", false)]
    [InlineData("fe80::1", false)]
    public void An_address_that_nobody_can_reach_is_refused(string address, bool canWork) =>
        Assert.Equal(canWork, ServerOptions.Refuse(IPAddress.Parse(address)) is null);
}
