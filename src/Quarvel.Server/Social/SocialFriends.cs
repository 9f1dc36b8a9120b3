namespace Quarvel.Server;

/// Asks the player's friends at another service to be friends here too. They must want it: only the client says that they know him.
internal sealed class SocialFriends : IOperationWithOthers
{
    public async Task Run(Player player, Message request)
    {
        Refusal.If(player.Record.SocialId == "", ErrorCode.InvalidRequest, "Not linked");
        foreach (var socialId in request.Texts(ParameterCode.Friends).Take(Circle.MostFriends))
            try
            {
                await AddFriend.Ask(player, await player.Others.GetGrain<IAlias>(ParameterCode.SocialId + "/" + socialId).Find());
            }
            catch (Refusal)
            {
                // Friends already, asked already, or not here.
            }
        player.Answer(OperationsCode.SocialFriends);
    }
}
