namespace Quarvel.Server;

/// Whether a pack of a season that is over still waits.
internal sealed class SeasonRewardData : IOperation
{
    public void Run(Player player, Message request) => player.TellSeasonReward();
}
