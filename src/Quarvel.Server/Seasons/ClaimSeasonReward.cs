namespace Quarvel.Server;

/// Opens the pack of the last season, once.
internal sealed class ClaimSeasonReward : IOperation
{
    public void Run(Player player, Message request)
    {
        var season = player.Record.Season;
        var target = season.RewardOf.ToString(System.Globalization.CultureInfo.InvariantCulture);
        if (player.ShowPackAgain(request, target))
            return;
        var row = player.Data.Rules.Seasons.GetReward(season.LastTrophies);
        Refusal.If(!season.IsRewardWaiting || row is null, ErrorCode.SeasonReset, "No pack waits");
        season.IsRewardWaiting = false;
        var owned = player.Record.Cards.Select(card => (int)card.CardId).ToHashSet();
        player.OpenPack(request, player.Data.Rules.Packs.CreateSeasonPack(row!, owned), target);
    }
}
