namespace Quarvel.Server;

/// Asks a friend for a friendly battle. He may be away; then he hears of it when he comes. Who asks a friend that has just asked him accepts.
internal sealed class Challenge : IOperationWithOthers
{
    public async Task Run(Player player, Message request)
    {
        var friend = request.Text(ParameterCode.UserId);
        var circle = player.Record.Circle;
        player.RefuseWhoCannotFight();
        Refusal.If(!circle.Friends.Contains(friend), ErrorCode.UserNotFound, "Only friends are challenged");
        if (circle.Challenged != friend)
            await player.WithdrawChallenge();
        if (circle.Challenges.Exists(challenge => challenge.senderId == friend) || await HasAskedToo(player, friend))
        {
            await ChallengeAccept.Meet(player, request);
            return;
        }
        if (Townsfolk.Find(friend) is { } neighbour)
            player.Invitation = (neighbour, request[ParameterCode.Param_1] is true);
        player.Answer(OperationsCode.Challenge);
    }

    private static async Task<bool> HasAskedToo(Player player, string friend)
    {
        var circle = player.Record.Circle;
        // Before he hears of it: he may be asking at this very moment.
        circle.Challenged = friend;
        try
        {
            return (await player.Write(friend, new(OperationsCode.Challenge) { [ParameterCode.UserName] = player.Record.Name })).Has(ParameterCode.Status);
        }
        catch (Refusal)
        {
            if (circle.Challenged == friend)
                circle.Challenged = "";
            throw;
        }
    }

    public Parameters? Receive(Player other, string sender, Message letter)
    {
        var circle = other.Record.Circle;
        other.RefuseWhoCannotFight();
        Refusal.If(!circle.Friends.Contains(sender), ErrorCode.UserNotFound, "No friend any more");
        // The letters of both are on their way. One of the two accepts.
        if (circle.Challenged == sender)
            return string.CompareOrdinal(other.Id, sender) < 0 ? new() { [ParameterCode.Status] = true } : null;
        circle.Challenges.RemoveAll(challenge => challenge.senderId == sender);
        circle.Challenges.Add(new(sender, other.Id, letter.Text(ParameterCode.UserName)));
        other.Answer(OperationsCode.ChallengeRequest, new()
        {
            [ParameterCode.UserName] = letter.Text(ParameterCode.UserName),
            [ParameterCode.UserId] = sender,
        });
        return null;
    }
}
