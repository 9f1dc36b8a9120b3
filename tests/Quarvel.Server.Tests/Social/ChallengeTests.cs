/*
 * Follows challenges between friends through every end tried here: denied, withdrawn by a new
 * login, broken off with the friendship, accepted late, or crossed by a challenge the other way.
 * MakeFriends comes first in the tests with a server, because only friends can challenge each
 * other, and To builds the requests. The last test needs no server and puts friend and challenge
 * straight into an account's record.
 */
namespace Quarvel.Tests.Social;

[Trait("Time", "Real")]
public class ChallengeTests
{
    [Fact]
    public async Task A_challenge_ends_for_both_however_it_ends()
    {
        await using var server = await TestServer.Start();
        using TestPlayer a = new(server), b = new(server);
        MakeFriends(a, b);

        a.Ask(To(OperationsCode.Challenge, b));
        b.Hear(OperationsCode.ChallengeRequest);
        b.Ask(To(OperationsCode.ChallengeDeny, a));
        Assert.Equal(b.UserId, a.Hear(OperationsCode.ChallengeDeny).Text(ParameterCode.UserId));
        // The denial has used up the challenge, so b can't change his mind.
        Assert.Equal(ErrorCode.ChallengeOffline, b.Refused(To(OperationsCode.ChallengeAccept, a)));

        // The challenger starts his game anew.
        a.Ask(To(OperationsCode.Challenge, b));
        // A login while his challenge is open withdraws it, and b must be told.
        a.Login();
        Assert.Equal(a.UserId, b.Hear(OperationsCode.ChallengeCancel).Text(ParameterCode.UserId));
        Assert.Equal(ErrorCode.ChallengeOffline, b.Refused(To(OperationsCode.ChallengeAccept, a)));

        // Friends part while one waits, or the other.
        a.Ask(To(OperationsCode.Challenge, b));
        // Who ends the friendship decides what the other hears: a cancel if the challenger leaves,
        // a denial if the challenged one does.
        a.Ask(To(OperationsCode.DeleteFriend, b));
        b.Hear(OperationsCode.ChallengeCancel);
        // The friendship is gone by now and must be made anew before a can challenge b a second
        // time.
        MakeFriends(a, b);
        a.Ask(To(OperationsCode.Challenge, b));
        b.Ask(To(OperationsCode.DeleteFriend, a));
        Assert.Equal(b.UserId, a.Hear(OperationsCode.ChallengeDeny).Text(ParameterCode.UserId));
        Assert.Equal(ErrorCode.ChallengeOffline, b.Refused(To(OperationsCode.ChallengeAccept, a)));
        Assert.Equal(ErrorCode.UserNotFound, a.Refused(To(OperationsCode.Challenge, b)));
    }

    [Fact]
    public async Task Who_was_away_hears_of_a_challenge_when_he_comes()
    {
        await using var server = await TestServer.Start();
        using (TestPlayer a = new(server), b = new(server))
        {
            MakeFriends(a, b);
            await server.Restart();
            using TestPlayer waiting = new(server, a.UserId), late = new(server, b.UserId);
            waiting.Login();
            // Nobody is signed in as b at this moment. The old client still serves to name him, as
            // only its UserId is read.
            waiting.Ask(To(OperationsCode.Challenge, b));
            late.Login();
            Assert.Contains(a.UserId, late.Hear(OperationsCode.ChallengeOffline).Text(ParameterCode.ChallengeInfo));
            late.Ask(To(OperationsCode.ChallengeAccept, a));
            Assert.Equal(late.GetReady().Text(ParameterCode.TableId), waiting.GetReady().Text(ParameterCode.TableId));
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task Two_who_challenge_each_other_fight_once(bool atTheSameMoment)
    {
        await using var server = await TestServer.Start();
        using TestPlayer a = new(server), b = new(server);
        MakeFriends(a, b);
        // Send doesn't wait for the answer, so the two challenges may cross on their way. Ask does
        // wait, so the first one surely stands when the second arrives.
        if (atTheSameMoment)
            a.Send(To(OperationsCode.Challenge, b));
        else
            a.Ask(To(OperationsCode.Challenge, b));
        b.Send(To(OperationsCode.Challenge, a));
        // Neither has sent an acceptance. The second challenge is taken as one, and both are told.
        a.Hear(OperationsCode.ChallengeAccept);
        b.Hear(OperationsCode.ChallengeAccept);
        Assert.Equal(a.GetReady().Text(ParameterCode.TableId), b.GetReady().Text(ParameterCode.TableId));
        a.Hear(EventCode.Snapshot);
        // The snapshot shows that the battle is running. A second battle from the other challenge
        // would have left another Matching.
        Assert.Single(a.Heard, message => message is { Kind: MessageKind.Event, Event: EventCode.Matching });
    }

    [Theory]
    [InlineData(OperationsCode.FindMatch)]
    [InlineData(OperationsCode.Challenge)]
    [InlineData(OperationsCode.ChallengeAccept)]
    public void Nobody_fights_without_a_hero(OperationsCode wish)
    {
        // Friend and open challenge are in place, so that the cleared cards, and with them the
        // hero, are what remains to be refused for.
        var account = new TestAccount { Record = { Circle = { Friends = ["friend-1"], Challenges = [new("friend-1", "player-1", "Ann")] } } };
        account.Record.Cards.Clear();
        Assert.Equal(ErrorCode.InvalidParameters, account.Refused(new(wish) { [ParameterCode.UserId] = "friend-1", [ParameterCode.GameMode] = 0 }));
    }

    /// <summary>
    /// Signs both in, so a call also renews their logins, and b can accept only after a has asked.
    /// </summary>
    private static void MakeFriends(TestPlayer a, TestPlayer b)
    {
        a.Login();
        b.Login();
        a.Ask(To(OperationsCode.AddFriend, b));
        b.Ask(To(OperationsCode.AcceptFriend, a));
    }

    /// <summary>
    /// Type 1 goes with the UserId. The type 2 used in other tests goes with the FakeId.
    /// </summary>
    private static Message To(OperationsCode code, TestPlayer other) => new(code)
    {
        [ParameterCode.UserId] = other.UserId,
        [ParameterCode.FriendType] = 1,
        [ParameterCode.Param_1] = false,
    };
}
