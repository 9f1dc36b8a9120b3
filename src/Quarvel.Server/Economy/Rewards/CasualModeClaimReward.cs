/*
 * Trades the giant's finished quest for a pack and then tells how the quest stands.
 */
namespace Quarvel.Server;

/// The giant has eaten enough and pays with a pack.
internal sealed class CasualModeClaimReward : IOperation
{
    public void Run(Player player, Message request)
    {
        // Comes before Claim, so that a repeated request shows its pack and claims nothing more.
        if (player.ShowPackAgain(request))
            return;
        Refusal.If(!player.Data.Rules.GiantQuest.Claim(player.Record.GiantQuest), ErrorCode.InvalidRequest, "The giant is still hungry");
        player.OpenPack(request, player.Data.Rules.Packs.CreateCardPack(CardPackType.PumpkinPack, player.Record.Battles.Arena));
        player.TellGiantQuest();
    }
}
