namespace Quarvel.Server;

/// Asks a friend for a friendly battle. He may be away; then he hears of it when he comes.
internal sealed class Challenge : IOperationWithOthers
{
    public async Task Run(Player player, Message request)
    {
        var friend = request.Text(ParameterCode.UserId);
        player.RefuseWhoCannotFight();
        Refusal.If(!player.Record.Circle.Friends.Contains(friend), ErrorCode.UserNotFound, "Only friends are challenged");
        await player.Write(friend, new(OperationsCode.Challenge) { [ParameterCode.UserName] = player.Record.Name });
        player.Record.Circle.Challenged = friend;
        player.Answer(OperationsCode.Challenge);
    }

    public Parameters? Receive(Player other, string sender, Message letter)
    {
        other.RefuseWhoCannotFight();
        Refusal.If(!other.Record.Circle.Friends.Contains(sender), ErrorCode.UserNotFound, "No friend any more");
        other.Record.Circle.Challenges.RemoveAll(challenge => challenge.senderId == sender);
        other.Record.Circle.Challenges.Add(new(sender, other.Id, letter.Text(ParameterCode.UserName)));
        other.Answer(OperationsCode.ChallengeRequest, new()
        {
            [ParameterCode.UserName] = letter.Text(ParameterCode.UserName),
            [ParameterCode.UserId] = sender,
        });
        return null;
    }
}
