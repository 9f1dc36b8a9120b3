namespace Quarvel.Server;

/// Asks somebody to be friends, by his user id or by the short name that he tells others.
internal sealed class AddFriend : IOperationWithOthers
{
    private const int ByShortName = 2;

    public async Task Run(Player player, Message request)
    {
        var id = request.Text(ParameterCode.UserId);
        if (request.Int(ParameterCode.FriendType) == ByShortName)
            id = await Find(player, id.ToUpperInvariant());
        player.Answer(OperationsCode.AddFriend, new() { [ParameterCode.UserName] = await Ask(player, id) });
    }

    private static async Task<string> Find(Player player, string shortName)
    {
        if (shortName.Length != Alias.Length || !shortName.All(Alias.Letters.Contains))
            return "";
        return Townsfolk.All.FirstOrDefault(person => person.ShortName == shortName)?.UserId ?? await player.Others.GetGrain<IAlias>(shortName).Find();
    }

    /// The name of a friend who has asked before; null when he has yet to answer.
    public static async Task<string?> Ask(Player player, string id)
    {
        Refusal.If(id == "" || id == player.Id, ErrorCode.UserNotFound, "Nobody else is called so");
        var circle = player.Record.Circle;
        Refusal.If(circle.Friends.Contains(id), ErrorCode.IsFriend, "Friends already");
        circle.RefuseWhenFull(id);
        var hasAsked = circle.Requests.Contains(id);
        if (Townsfolk.Find(id) is { } neighbour)
        {
            player.AskNeighbour(neighbour);
            return null;
        }
        var reply = await player.Write(id, new(hasAsked ? OperationsCode.AcceptFriend : OperationsCode.AddFriend) { [ParameterCode.UserName] = player.Record.Name });
        if (!reply.Has(ParameterCode.UserName))
            return null;
        circle.Befriend(id);
        player.Tell(new Message(EventCode.AcceptFriend));
        return reply.Text(ParameterCode.UserName);
    }

    public Parameters? Receive(Player other, string sender, Message letter)
    {
        var circle = other.Record.Circle;
        // A server died before both had parted: without this they could never be friends again.
        if (circle.Friends.Contains(sender))
            return new() { [ParameterCode.UserName] = other.Record.Name };
        Refusal.If(circle.Requests.Contains(sender), ErrorCode.SameRequest, "Asked already");
        Refusal.If(circle.Requests.Count >= Circle.MostRequests, ErrorCode.TooManyRequest, "Too many ask for his friendship");
        circle.Requests.Add(sender);
        other.Tell(new Message(EventCode.AddFriend));
        return null;
    }
}
