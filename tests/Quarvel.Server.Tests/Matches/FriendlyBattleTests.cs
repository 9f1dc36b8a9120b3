/*
 * Takes two clients from strangers to friends, through a challenge that is withdrawn and a second
 * one that is accepted, to a battle that changes no trophies. The steps build on each other: a
 * challenge needs the friendship, and a battle needs a challenge that still stands.
 */
using Quarvel.Simulation;

namespace Quarvel.Tests.Matches;

[Trait("Time", "Real")]
public class FriendlyBattleTests
{
    [Fact]
    public async Task Friends_fight_with_equal_cards_and_nothing_at_stake()
    {
        await using var server = await TestServer.Start();
        using var a = new TestPlayer(server);
        using var b = new TestPlayer(server);
        a.Login();
        b.Login();
        // The other is named by his UserId here, whereas the friend request below, of type 2,
        // takes the FakeId from his login.
        Message To(OperationsCode code, TestPlayer other) => new(code) { [ParameterCode.UserId] = other.UserId, [ParameterCode.Param_1] = false };
        Assert.Equal(ErrorCode.UserNotFound, a.Refused(To(OperationsCode.Challenge, b)));
        a.Ask(new(OperationsCode.AddFriend) { [ParameterCode.UserId] = b.Login().Text(ParameterCode.FakeId), [ParameterCode.FriendType] = 2 });
        b.Hear(EventCode.AddFriend);
        b.Ask(To(OperationsCode.AcceptFriend, a));
        a.Hear(EventCode.AcceptFriend);

        a.Ask(To(OperationsCode.Challenge, b));
        Assert.Equal(a.UserId, b.Hear(OperationsCode.ChallengeRequest).Text(ParameterCode.UserId));
        a.Ask(To(OperationsCode.ChallengeCancel, b));
        b.Hear(OperationsCode.ChallengeCancel);
        // The withdrawn challenge can't be accepted any more, so a has to send a new one.
        Assert.Equal(ErrorCode.ChallengeOffline, b.Refused(To(OperationsCode.ChallengeAccept, a)));

        a.Ask(To(OperationsCode.Challenge, b));
        b.Ask(To(OperationsCode.ChallengeAccept, a));
        a.Hear(OperationsCode.ChallengeAccept);
        var match = a.GetReady();
        b.GetReady();
        Assert.Equal((true, 1), (match.Bool(ParameterCode.IsChallenge), match.Int(ParameterCode.Param_2)));
        Assert.All(RecordJson.Read<CardData[]>(match.Text(ParameterCode.Desks))!, card => Assert.Equal(BattleConfigs.FullLevel, card.cardLevel));
        a.Hear(EventCode.Snapshot);
        // The snapshot before this shows that the battle is running, which is the reason for the
        // refusal.
        Assert.Equal(ErrorCode.UserInBattle, a.Refused(To(OperationsCode.Challenge, b)));

        a.Surrender(match.Int(ParameterCode.TeamId));
        Assert.Equal(0, b.Hear(EventCode.GameOver).Int(ParameterCode.TrophyWin));
        // In a ranked battle Trophy and WinReward come before GameOver. As b has heard GameOver,
        // they would already be in Heard.
        Assert.DoesNotContain(b.Heard, message => message is { Kind: MessageKind.Event, Event: EventCode.Trophy or EventCode.WinReward });
    }
}
