namespace Quarvel.Server;

internal partial class Player
{
    /// A neighbour whom the player has challenged, and whether heroes must rest. The account lets him come.
    public (Townsfolk Neighbour, bool HeroCooldown)? Invitation { get; set; }

    /// Nobody waits any longer for the friend whom the player has challenged.
    public async Task WithdrawChallenge()
    {
        if (Record.Circle.Challenged is not { Length: > 0 } friend)
            return;
        // First here: from now on the friend can't accept any more.
        Record.Circle.Challenged = "";
        await Write(friend, new(OperationsCode.ChallengeCancel));
    }

    /// Ends a friendship, and a challenge between the two. False when they were no friends.
    public bool Part(string friend)
    {
        var circle = Record.Circle;
        if (circle.Challenges.RemoveAll(challenge => challenge.senderId == friend) > 0)
            Answer(OperationsCode.ChallengeCancel, new() { [ParameterCode.UserId] = friend });
        if (circle.Challenged == friend)
        {
            circle.Challenged = "";
            Answer(OperationsCode.ChallengeDeny, new() { [ParameterCode.UserId] = friend });
        }
        return circle.Friends.Remove(friend);
    }

    /// Challenges that came while the player was away, of friends who still wait.
    private void TellChallenges()
    {
        if (Record.Circle.Challenges.Count > 0)
            Answer(OperationsCode.ChallengeOffline, new() { [ParameterCode.ChallengeInfo] = RecordJson.Write(Record.Circle.Challenges) });
    }
}
