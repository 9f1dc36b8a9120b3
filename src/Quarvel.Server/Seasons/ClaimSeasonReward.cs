namespace Quarvel.Server;

/// Opens the pack of a season that is over, once, and tells of the next one.
internal sealed class ClaimSeasonReward : IOperation
{
    public void Run(Player player, Message request)
    {
        var season = player.Record.Season;
        if (!player.ShowPackAgain(request))
        {
            var row = player.Data.Rules.Seasons.GetReward(season.LastTrophies);
            Refusal.If(!season.IsRewardWaiting || row is null, ErrorCode.SeasonReset, "No pack waits");
            season.Take();
            var owned = player.Record.Cards.Select(card => (int)card.CardId).ToHashSet();
            player.OpenPack(request, player.Data.Rules.Packs.CreateSeasonPack(row!, owned));
        }
        if (season.IsRewardWaiting)
            player.TellSeasonReward();
    }
}
