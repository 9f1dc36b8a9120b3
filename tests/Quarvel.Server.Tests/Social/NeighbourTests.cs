/*
 * Checks the simulated townsfolk as friends, as duel opponents and as chance opponents in ranked
 * battles. What a neighbour does is asked for a given moment (awake or not, when he answers, how
 * many trophies he has), so the tests move a clock and compare. Most work on a TestAccount, where
 * HearNeighbours has to be called before answers arrive; the duel runs through a TestServer and a
 * TestPlayer. The tests look for the same neighbour to appear alike in friend lists, profile pages
 * and battles.
 */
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
        // No time has passed since the requests, so nobody has answered yet.
        account.Do(player => player.HearNeighbours());
        Assert.Empty(account.Record.Circle.Friends);

        account.Now += Night;
        var told = account.Do(player => player.HearNeighbours());
        var friends = account.Record.Circle.Friends;
        // Of 20 asked, at least half must agree and at least one must not. The number of
        // AcceptFriend events has to match the friends, so refusals bring no such event.
        Assert.InRange(friends.Count, 10, 19);
        Assert.Equal(friends.Count, told.Count(message => message is { Kind: MessageKind.Event, Event: EventCode.AcceptFriend }));

        var list = RecordJson.Read<LeaderBoardDataItem[]>(account.Ask(new(OperationsCode.ListFriends))[0].Text(ParameterCode.Friends))!;
        Assert.Equal([(int)Presence.Offline, (int)Presence.Online], list.Select(friend => friend.Status).Distinct().Order());
        Message To(OperationsCode code, Presence presence) => new(code) { [ParameterCode.UserId] = list.First(friend => friend.Status == (int)presence).UserId };
        Assert.Equal(ErrorCode.ChallengeOffline, account.Refused(To(OperationsCode.Challenge, Presence.Offline)));

        account.Ask(To(OperationsCode.DeleteFriend, Presence.Offline));
        // The variable was filled before the deletion, so its count falls only if the record's own
        // list is changed in place.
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
        // The neighbour has to suit the whole duel: awake when the clock has moved two minutes and
        // still awake an hour later, with an answer that is due within those two minutes and is a
        // yes at that very moment. Anybody else could leave the test waiting for an event that
        // doesn't come.
        var neighbour = Townsfolk.All.First(person => person.IsAwake(soon) && person.IsAwake(soon.AddHours(1)) && person.AnswersAt(server.Now) < soon && person.LikesPeople(person.AnswersAt(server.Now)));
        player.Ask(Ask(neighbour));
        server.Pass(TimeSpan.FromMinutes(2));
        player.Hear(EventCode.AcceptFriend);
        var book = player.Ask(new(OperationsCode.UserInfo) { [ParameterCode.UserId] = neighbour.UserId });

        player.Ask(new(OperationsCode.Challenge) { [ParameterCode.UserId] = neighbour.UserId, [ParameterCode.Param_1] = false });
        player.Hear(OperationsCode.ChallengeAccept);
        player.GetReady();
        // GetReady has already passed this event, so another Hear would wait for a new one. Heard
        // still holds it.
        var opponent = player.Heard.Last(message => message is { Kind: MessageKind.Event, Event: EventCode.TableInfo });
        Assert.Equal(neighbour.UserId, opponent.Text(ParameterCode.UserId));
        Assert.Equal(RecordJson.Read<Desk>(book.Text(ParameterCode.Desks))!.Datas, RecordJson.Read<CardData[]>(opponent.Text(ParameterCode.Desks))!.Select(card => card.cardId));
        player.Hear(EventCode.Snapshot);
    }

    [Fact]
    public void A_chance_opponent_is_as_his_page_says_and_no_friend_nor_one_of_the_last_five()
    {
        var account = new TestAccount();
        var battles = account.Record.Battles;
        (battles.Trophies, battles.Arena) = (210, 2);
        // The three townsfolk nearest to 210 trophies become friends. They would be the closest
        // matches, so leaving them out is really put to the test.
        account.Record.Circle.Friends = [.. Townsfolk.All.OrderBy(person => Math.Abs(person.TrophiesAt(account.Now, TestAccount.Data.Rules.Seasons) - 210)).Take(3).Select(person => person.UserId)];
        var met = new List<string>();
        for (var battle = 0; battle < 30; battle++)
        {
            Message me = null!;
            account.Do(player => me = Fighter.Describe(player, false));
            var opponent = BotOpponent.For(TestAccount.Data, me, Fighter.Deck(me), account.Now, SilentLog.Instance).Fighter;
            var id = opponent.Text(ParameterCode.UserId);
            // The page is made for the same moment as the opponent, because trophies change with
            // time.
            var page = Townsfolk.Find(id)!.Profile(TestAccount.Data, account.Now);
            Assert.All([ParameterCode.Level, ParameterCode.Trophy, ParameterCode.UserName], what => Assert.Equal(page[what], opponent[what]));
            Assert.InRange(page.Int(ParameterCode.Trophy), 0, 700);
            Assert.DoesNotContain(id, account.Record.Circle.Friends.Concat(met.TakeLast(5)));
            met.Add(id);
            // The result carries the opponent's id into the record. The next search is given
            // nothing of `met`, so it can avoid recent opponents only through what the account
            // remembers.
            account.Do(player => player.EndBattle("battle " + battle, Matches.TrophyTests.Result(BattleResult.Draw, opponent: id)));
            account.Now += TimeSpan.FromMinutes(20);
        }
    }

    [Fact]
    public void The_days_bring_a_neighbour_good_luck_as_often_as_bad()
    {
        var rules = TestAccount.Data.Rules.Seasons;
        var start = Season.Start(5);
        // Lucky means more trophies on the first day than the mean of the two days after it: 300
        // against 280 and 310 counts, as the mean is 295. Between a quarter and three quarters of
        // all must be lucky, so the daily changes may not push everybody the same way.
        var lucky = Townsfolk.All.Count(person => person.TrophiesAt(start, rules) > (person.TrophiesAt(start.AddDays(1), rules) + person.TrophiesAt(start.AddDays(2), rules)) / 2);
        Assert.InRange(lucky, Townsfolk.All.Count / 4, Townsfolk.All.Count * 3 / 4);
    }

    private static Message Ask(Townsfolk neighbour) => new(OperationsCode.AddFriend) { [ParameterCode.UserId] = neighbour.UserId, [ParameterCode.FriendType] = 1 };
}
