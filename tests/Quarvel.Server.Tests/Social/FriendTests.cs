/*
 * Checks how friendships come about and end, what the other side is told, and which profiles can
 * be seen. A friendship needs a request and its acceptance, or a request from each side, and the
 * tests read the result from the lists that People fetches. Events tell a player who is present,
 * and are kept for one who is away.
 */
namespace Quarvel.Tests.Social;

public class FriendTests
{
    [Fact]
    public async Task Two_players_become_friends_see_each_other_and_part()
    {
        await using var server = await TestServer.Start();
        using TestPlayer a = new(server), b = new(server), stranger = new(server);
        a.Login();
        stranger.Login();
        // The login that yields b's FakeId is also the one that signs him in. The id is sent in
        // lower case, so it must be found whatever its case.
        var ask = new Message(OperationsCode.AddFriend) { [ParameterCode.UserId] = b.Login().Text(ParameterCode.FakeId).ToLowerInvariant(), [ParameterCode.FriendType] = 2 };
        a.Ask(ask);
        b.Hear(EventCode.AddFriend);
        Assert.Equal(ErrorCode.SameRequest, a.Refused(ask));
        Assert.Equal([a.UserId], People(b, OperationsCode.RequestFriends).Select(row => row.UserId));
        // The stranger was never asked by a, so there is no request for him to accept.
        Assert.Equal(ErrorCode.UserNotFound, stranger.Refused(To(OperationsCode.AcceptFriend, a)));

        b.Ask(To(OperationsCode.AcceptFriend, a));
        // Accepting twice is answered like the first time and must not list the friend twice, as
        // the single row below shows.
        b.Ask(To(OperationsCode.AcceptFriend, a));
        Assert.StartsWith("Player", a.Hear(EventCode.AcceptFriend).Text(ParameterCode.UserName));
        Assert.Equal(ErrorCode.IsFriend, a.Refused(ask));
        Assert.Empty(People(b, OperationsCode.RequestFriends));
        // Status 2 belongs to a friend who is signed in and not fighting. It turns to 3 once he is
        // in a battle, as the news below shows.
        Assert.Equal([(b.UserId, 2)], People(a, OperationsCode.ListFriends).Select(row => (row.UserId, row.Status)));

        a.Fight();
        var news = b.Hear(EventCode.StatusFriend);
        Assert.Equal((a.UserId, 3), (news.Text(ParameterCode.UserId), news.Int(ParameterCode.Status)));

        Assert.Equal(ErrorCode.UserNotFound, stranger.Refused(To(OperationsCode.DeleteFriend, a)));
        b.Ask(To(OperationsCode.DeleteFriend, a));
        a.Hear(EventCode.DeleteFriend);
        Assert.Empty(People(a, OperationsCode.ListFriends));
    }

    [Fact]
    public async Task Who_is_away_hears_of_a_new_friend_when_he_comes()
    {
        await using var server = await TestServer.Start();
        using TestPlayer b = new(server);
        var name = b.Login().Text(ParameterCode.UserName);
        string asker;
        using (var a = new TestPlayer(server))
        {
            a.Login();
            a.Ask(To(OperationsCode.AddFriend, b));
            // The id is kept because the client is closed at the end of this block, and the
            // request outlives it.
            asker = a.UserId;
        }
        // As if he had been away for long.
        await server.MoveAccounts();
        b.Ask(new(OperationsCode.AcceptFriend) { [ParameterCode.UserId] = asker });
        // His first visit brings the news once, the second must bring none.
        foreach (var expected in new[] { 1, 0 })
        {
            using var again = new TestPlayer(server, asker);
            again.Login();
            // The answer to this question gives the news time to arrive before it is counted.
            again.Ask(new(OperationsCode.ListFriends));
            Assert.Equal(expected, again.Heard.Count(message => message is { Kind: MessageKind.Event, Event: EventCode.AcceptFriend } && message.Text(ParameterCode.UserName) == name));
        }
    }

    [Fact]
    public async Task Who_both_ask_are_friends_at_once()
    {
        await using var server = await TestServer.Start();
        using TestPlayer a = new(server), b = new(server);
        var name = a.Login().Text(ParameterCode.UserName);
        b.Login();
        // A name in the answer means that the friendship is made. The first request has none, as
        // it still waits for the other; the second completes it without any AcceptFriend being
        // sent.
        Assert.False(a.Ask(To(OperationsCode.AddFriend, b)).Has(ParameterCode.UserName));
        Assert.Equal(name, b.Ask(To(OperationsCode.AddFriend, a)).Text(ParameterCode.UserName));
        a.Hear(EventCode.AcceptFriend);
        Assert.Single(People(a, OperationsCode.ListFriends));
        Assert.Single(People(b, OperationsCode.ListFriends));
    }

    [Fact]
    public async Task Friends_of_another_service_are_asked_and_not_made()
    {
        await using var server = await TestServer.Start();
        using TestPlayer a = new(server), b = new(server);
        foreach (var player in new[] { a, b })
        {
            player.Login();
            player.Ask(new(OperationsCode.LinkAccountSocial) { [ParameterCode.SocialId] = player == a ? "ann" : "bob" });
        }
        // The list may hold an id that nobody has and also his own. Only bob is asked, and he
        // isn't a friend until he names ann in turn.
        a.Ask(new(OperationsCode.SocialFriends) { [ParameterCode.Friends] = new[] { "nobody", "ann", "bob" } });
        b.Hear(EventCode.AddFriend);
        Assert.Empty(People(b, OperationsCode.ListFriends));
        b.Ask(new(OperationsCode.SocialFriends) { [ParameterCode.Friends] = new[] { "ann" } });
        Assert.Single(People(a, OperationsCode.ListFriends));
    }

    [Fact]
    public async Task Everybody_has_a_profile_also_who_lives_on_the_server()
    {
        await using var server = await TestServer.Start();
        using TestPlayer a = new(server), b = new(server);
        a.Login();
        b.Login();
        var data = new GameData();
        // The first three profiles come through the server, in the order a, b and one of the
        // townsfolk. The rest are built directly, so that all the townsfolk are checked without a
        // request for each.
        Message[] profiles =
        [
            .. new[] { a.UserId, b.UserId, Townsfolk.All[0].UserId }.Select(id => a.Ask(new(OperationsCode.UserInfo) { [ParameterCode.UserId] = id })),
            .. Townsfolk.All.Select(person => person.Profile(data, server.Now)),
        ];
        Assert.Equal(b.UserId, profiles[1].Text(ParameterCode.UserId));
        Assert.All(profiles, profile =>
        {
            var deck = RecordJson.Read<Desk>(profile.Text(ParameterCode.Desks))!;
            var cards = RecordJson.Read<InventoryCard[]>(deck.CardsData)!;
            Assert.Equal(6, deck.Datas.Count);
            // The hero stands apart from the six cards of the deck but is among those with a
            // level: 6 + 1 = 7 ids. Both sides are sorted, since their order may differ.
            Assert.Equal(deck.Datas.Append(deck.HeroId).Order(), cards.Select(card => (int)card.CardId).Order());
            Assert.All(cards, card => Assert.InRange(card.Level, 1, 13));
        });
        Assert.Equal(ErrorCode.UserNotFound, a.Refused(new(OperationsCode.UserInfo) { [ParameterCode.UserId] = "nobody-at-all" }));
    }

    private static Message To(OperationsCode code, TestPlayer other) => new(code) { [ParameterCode.UserId] = other.UserId, [ParameterCode.FriendType] = 1 };

    /// <summary>
    /// Serves both friends and open requests, since both lists come back under the same parameter.
    /// </summary>
    private static LeaderBoardDataItem[] People(TestPlayer player, OperationsCode list) =>
        RecordJson.Read<LeaderBoardDataItem[]>(player.Ask(new(list)).Text(ParameterCode.Friends))!;
}
