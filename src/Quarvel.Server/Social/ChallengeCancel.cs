namespace Quarvel.Server;

/// The challenger doesn't want to wait any longer.
internal sealed class ChallengeCancel : IOperationWithOthers
{
    public async Task Run(Player player, Message request)
    {
        var friend = request.Text(ParameterCode.UserId);
        var circle = player.Record.Circle;
        // First here: from now on the friend can't accept any more. If he has, he isn't disturbed.
        if (circle.Challenged == friend)
        {
            circle.Challenged = "";
            await player.Write(friend, new(OperationsCode.ChallengeCancel));
        }
        player.Answer(OperationsCode.ChallengeCancel, new() { [ParameterCode.UserId] = friend });
    }

    public Parameters? Receive(Player other, string sender, Message letter)
    {
        if (other.Record.Circle.Challenges.RemoveAll(challenge => challenge.senderId == sender) > 0)
            other.Answer(OperationsCode.ChallengeCancel, new() { [ParameterCode.UserId] = sender });
        return null;
    }
}
