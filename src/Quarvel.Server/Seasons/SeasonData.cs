namespace Quarvel.Server;

/// A season by its number, with its best players when it is over.
internal sealed class SeasonData : IOperationWithOthers
{
    public async Task Run(Player player, Message request)
    {
        var (number, current) = (request.Int(ParameterCode.SeasonsId), Season.At(player.Now));
        if (number == current)
            player.TellSeason();
        else if (number >= 0 && number < current && number >= current - Season.Remembered)
            player.TellSeason(number, string.Concat(await player.Others.GetGrain<IBoard>(number).Best()));
        else
            // The client takes the highest number that it hears for the current one.
            player.Answer(OperationsCode.SeasonData, new() { [ParameterCode.Seasons] = RecordJson.Write(new Protocol.SeasonData { Id = -1 }) });
    }
}
