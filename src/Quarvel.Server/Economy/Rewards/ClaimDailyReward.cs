namespace Quarvel.Server;

/// Opens today's pack of the daily nest.
internal sealed class ClaimDailyReward : IOperation
{
    public void Run(Player player, Message request)
    {
        if (player.ShowPackAgain(request))
            return;
        var nest = player.Record.Nest;
        Refusal.If(!nest.IsOpen(player.Now), ErrorCode.InvalidRequest, "Today's pack was opened");

        var pack = player.Data.Sheets.Get<DailyRewardConfig>().dataArray[nest.Today(player.Now)].Packid;
        nest.Claim(player.Now);
        player.OpenPack(request, player.Data.Rules.Packs.CreateCardPack((CardPackType)pack, player.Record.Battles.Arena));
        player.TellDailyNest();
    }
}
