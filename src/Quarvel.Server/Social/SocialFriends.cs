namespace Quarvel.Server;

/// Friends at another service, where the player is known too, become friends here.
internal sealed class SocialFriends : IOperationWithOthers
{
    public async Task Run(Player player, Message request)
    {
        Refusal.If(player.Record.SocialId == "", ErrorCode.InvalidRequest, "Not linked");
        foreach (var socialId in request.Texts(ParameterCode.Friends).Take(Circle.MostFriends))
        {
            var circle = player.Record.Circle;
            var id = await player.Others.GetGrain<IAlias>(ParameterCode.SocialId + "/" + socialId).Find();
            if (id == "" || id == player.Id || circle.Friends.Contains(id) || circle.Friends.Count >= Circle.MostFriends)
                continue;
            var answer = await player.Others.GetGrain<IAccount>(id).Receive(player.Id, new(OperationsCode.SocialFriends));
            if (answer.Operation == OperationsCode.SocialFriends)
                circle.Befriend(id);
        }
        player.Answer(OperationsCode.SocialFriends);
    }

    public Parameters? Receive(Player other, string sender, Message letter)
    {
        other.Record.Circle.RefuseWhenFull(sender);
        if (other.Record.Circle.Befriend(sender))
            other.Tell(new Message(EventCode.AcceptFriend));
        return null;
    }
}
