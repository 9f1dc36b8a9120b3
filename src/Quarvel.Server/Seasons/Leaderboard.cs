namespace Quarvel.Server;

/// The best hundred of this season, and the player's own rank.
internal sealed class Leaderboard : IOperationWithOthers
{
    public async Task Run(Player player, Message request)
    {
        var board = player.Others.GetGrain<IBoard>(Season.At(player.Now));
        await board.Put(RecordJson.Write(player.Row()));
        player.Answer(OperationsCode.Leaderboard, new()
        {
            [ParameterCode.Rank] = await board.Rank(player.Id, player.Trophies),
            [ParameterCode.Leaderboard] = await board.Best(),
        });
    }
}
