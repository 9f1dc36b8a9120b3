using Quarvel.Simulation;

namespace Quarvel.Tests.Social;

public class NeighbourTests
{
    private static readonly TimeSpan Night = TimeSpan.FromHours(9);

    [Fact]
    public void Neighbours_think_about_it_and_some_say_no()
    {
        var account = new TestAccount();
        foreach (var neighbour in Townsfolk.All.Take(20))
            account.Ask(Ask(neighbour));
        Assert.Equal(ErrorCode.SameRequest, account.Refused(Ask(Townsfolk.All[0])));
        account.Do(player => player.HearNeighbours());
        Assert.Empty(account.Record.Circle.Friends);

        account.Now += Night;
        var told = account.Do(player => player.HearNeighbours());
        var friends = account.Record.Circle.Friends;
        Assert.InRange(friends.Count, 10, 19);
        Assert.Equal(friends.Count, told.Count(message => message is { Kind: MessageKind.Event, Event: EventCode.AcceptFriend }));

        var list = RecordJson.Read<LeaderBoardDataItem[]>(account.Ask(new(OperationsCode.ListFriends))[0].Text(ParameterCode.Friends))!;
        Assert.Equal([(int)Presence.Offline, (int)Presence.Online], list.Select(friend => friend.Status).Distinct().Order());
        Message To(OperationsCode code, Presence presence) => new(code) { [ParameterCode.UserId] = list.First(friend => friend.Status == (int)presence).UserId };
        Assert.Equal(ErrorCode.ChallengeOffline, account.Refused(To(OperationsCode.Challenge, Presence.Offline)));

        account.Ask(To(OperationsCode.DeleteFriend, Presence.Offline));
        Assert.Equal(list.Length - 1, friends.Count);
    }

    [Fact]
    [Trait("Time", "Real")]
    public async Task An_opponent_becomes_a_friend_and_accepts_a_duel_with_the_cards_of_his_book()
    {
        await using var server = await TestServer.Start();
        using var player = new TestPlayer(server);
        player.Login();
        var soon = server.Now.AddMinutes(2);
        var neighbour = Townsfolk.All.First(person => person.IsAwake(soon) && person.IsAwake(soon.AddHours(1)) && person.AnswersAt(server.Now) < soon && person.LikesPeople(person.AnswersAt(server.Now)));
        player.Ask(Ask(neighbour));
        server.Pass(TimeSpan.FromMinutes(2));
        player.Hear(EventCode.AcceptFriend);
        var book = player.Ask(new(OperationsCode.UserInfo) { [ParameterCode.UserId] = neighbour.UserId });

        player.Ask(new(OperationsCode.Challenge) { [ParameterCode.UserId] = neighbour.UserId, [ParameterCode.Param_1] = false });
        player.Hear(OperationsCode.ChallengeAccept);
        player.GetReady();
        var opponent = player.Heard.Last(message => message is { Kind: MessageKind.Event, Event: EventCode.TableInfo });
        Assert.Equal(neighbour.UserId, opponent.Text(ParameterCode.UserId));
        Assert.Equal(RecordJson.Read<Desk>(book.Text(ParameterCode.Desks))!.Datas, RecordJson.Read<CardData[]>(opponent.Text(ParameterCode.Desks))!.Select(card => card.cardId));
        player.Hear(EventCode.Snapshot);
    }

    [Fact]
    public void Nobody_from_the_last_five_battles_comes_again()
    {
        var data = new GameData();
        var night = new DateTime(2026, 3, 1, 0, 0, 0, DateTimeKind.Utc);
        for (var hour = 0; hour < 24; hour++)
        {
            var met = Enumerable.Range(hour, 6).Select(battle => Townsfolk.Like(120, hero: 1, battle, night.AddHours(hour), data));
            Assert.Equal(6, met.Distinct().Count());
        }
    }

    private static Message Ask(Townsfolk neighbour) => new(OperationsCode.AddFriend) { [ParameterCode.UserId] = neighbour.UserId, [ParameterCode.FriendType] = 1 };
}
