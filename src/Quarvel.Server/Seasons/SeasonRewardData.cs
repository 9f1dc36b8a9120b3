namespace Quarvel.Server;

/// Whether the last season's pack still waits.
internal sealed class SeasonRewardData : IOperation
{
    public void Run(Player player, Message request)
    {
        var season = player.Record.Season;
        player.Answer(OperationsCode.SeasonRewardData, new()
        {
            [ParameterCode.Trophy] = season.LastTrophies,
            [ParameterCode.SeasonRewardStatus] = season.IsRewardWaiting,
        });
    }
}
