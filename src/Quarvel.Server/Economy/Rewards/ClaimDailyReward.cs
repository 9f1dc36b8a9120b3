/*
 * Opens the daily nest's pack, at most once per date, and tells the nest's new state.
 */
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

        var days = player.Data.DailyRewards.listData;
        // The rows start over after the last: with 7 rows and 9 earlier claims, 9 % 7 = 2 picks
        // the third.
        var pack = days[nest.Today(player.Now, days.Count)].Packid;
        nest.Claim(player.Now);
        player.OpenPack(request, player.Data.Rules.Packs.CreateCardPack((CardPackType)pack, player.Record.Battles.Arena));
        player.TellDailyNest();
    }
}
