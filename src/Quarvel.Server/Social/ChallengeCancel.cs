namespace Quarvel.Server;

/// The challenger doesn't want to wait any longer.
internal sealed class ChallengeCancel : IOperationWithOthers
{
    public async Task Run(Player player, Message request)
    {
        var friend = request.Text(ParameterCode.UserId);
        // If he has accepted, he isn't disturbed.
        if (player.Record.Circle.Challenged == friend)
            await player.WithdrawChallenge();
        player.Answer(OperationsCode.ChallengeCancel, new() { [ParameterCode.UserId] = friend });
    }

    public Parameters? Receive(Player other, string sender, Message letter)
    {
        if (other.Record.Circle.Challenges.RemoveAll(challenge => challenge.senderId == sender) > 0)
            other.Answer(OperationsCode.ChallengeCancel, new() { [ParameterCode.UserId] = sender });
        return null;
    }
}
