namespace Quarvel.Server;

/// Leaves the won pack behind. Without its keys the same one comes again after the next victory.
internal sealed class SkipLootBox : IOperation
{
    public void Run(Player player, Message request)
    {
        var packs = player.Record.Packs;
        if (packs.Won is not { packId: >= 0 } || packs.Won.packId != request.Int(ParameterCode.PackId))
            return;
        var (step, skipped) = (packs.Step, packs.Skipped);
        player.RefillKeys();
        if (player.Record.Keys.Count >= player.Data.Rules.Prices.GetKeysToOpen((CardPackType)packs.Won!.packId))
            player.Data.Rules.WonPacks.OnSkipCardPack(ref step, ref skipped);
        (packs.Step, packs.Skipped) = (step, skipped);
        packs.PutAway();
    }
}
