namespace Quarvel.Server;

/// The challenger doesn't want to wait any longer.
internal sealed class ChallengeCancel : IOperationWithOthers
{
    public async Task Run(Player player, Message request)
    {
        var friend = request.Text(ParameterCode.UserId);
        await player.Write(friend, new(OperationsCode.ChallengeCancel));
        player.Record.Circle.Challenged = "";
        player.Answer(OperationsCode.ChallengeCancel);
    }

    public Parameters? Receive(Player other, string sender, Message letter)
    {
        if (other.Record.Circle.Challenges.RemoveAll(challenge => challenge.senderId == sender) > 0)
            other.Answer(OperationsCode.ChallengeCancel);
        return null;
    }
}
