namespace Quarvel.Server;

/// Somebody's profile, one's own too.
internal sealed class UserInfo : IOperationWithOthers
{
    public async Task Run(Player player, Message request)
    {
        var id = request.Text(ParameterCode.UserId);
        var profile = await player.Write(id, new(OperationsCode.UserInfo));
        var rank = await player.Others.GetGrain<IBoard>(Season.At(player.Now)).Rank(id, profile.Int(ParameterCode.Trophy));
        // Ranks count from 0 here.
        profile[ParameterCode.Rank] = rank <= Board.Rows ? rank - 1 : -1;
        player.Tell(profile);
    }

    public Parameters? Receive(Player other, string sender, Message letter) => other.Profile();
}
