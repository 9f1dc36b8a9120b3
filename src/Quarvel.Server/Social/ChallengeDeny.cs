/*
 * Turns a challenge down: the challenger's Receive stops his waiting, then Run drops the challenge
 * here.
 */
namespace Quarvel.Server;

internal sealed class ChallengeDeny : IOperationWithOthers
{
    public async Task Run(Player player, Message request)
    {
        var friend = request.Text(ParameterCode.UserId);
        await player.Write(friend, new(OperationsCode.ChallengeDeny));
        player.Record.Circle.Challenges.RemoveAll(challenge => challenge.senderId == friend);
        player.Answer(OperationsCode.ChallengeDeny, new() { [ParameterCode.UserId] = friend });
    }

    public Parameters? Receive(Player other, string sender, Message letter)
    {
        // If he has challenged B since, a late no from A must leave his wait for B alone.
        if (other.Record.Circle.Challenged != sender)
            return null;
        other.Record.Circle.Challenged = "";
        other.Answer(OperationsCode.ChallengeDeny, new() { [ParameterCode.UserId] = sender });
        return null;
    }
}
