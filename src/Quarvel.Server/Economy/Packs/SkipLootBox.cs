namespace Quarvel.Server;

/// Does without the won pack for now. It waits at home in a free slot; only when all are taken it is left behind.
internal sealed class SkipLootBox : IOperation
{
    public void Run(Player player, Message request)
    {
        var (packs, rules) = (player.Record.Packs, player.Data.Rules);
        if (packs.Won is not { packId: >= 0 } won || won.packId != request.Int(ParameterCode.PackId))
            return;
        var (step, skipped) = (packs.Step, packs.Skipped);
        player.RefillKeys();
        // What was in a lesson's pack is known only while it is unopened here.
        if (packs.WonInLesson == 0 && player.AddChest((CardPackType)won.packId, won.arena_From1))
            rules.WonPacks.OnOpenCardPack(ref step, ref skipped);
        // Who lacks the keys is offered the same one after the next victory.
        else if (player.Record.Keys.Count >= rules.Prices.GetKeysToOpen((CardPackType)won.packId))
            rules.WonPacks.OnSkipCardPack(ref step, ref skipped);
        (packs.Step, packs.Skipped) = (step, skipped);
        packs.PutAway();
    }
}
