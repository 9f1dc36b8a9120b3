namespace Quarvel.Server;

/// Opens a waiting pack; the time that is left costs gems. The client repeats its request without naming the pack.
internal sealed class UnlockChestSlotByGem : IOperation
{
    private static readonly TimeSpan Repetitions = TimeSpan.FromMinutes(5);

    public void Run(Player player, Message request)
    {
        var slot = request.Int(ParameterCode.IdSlot);
        var name = "Slot " + slot;
        var content = player.Record.OpenedPacks.Find(pack => pack.Request == name && player.Now - pack.Time < Repetitions)?.Content;
        if (content is null)
        {
            var chest = player.GetChest(slot);
            player.Pay(gems: player.Data.Rules.Prices.GetTime(player.Describe(chest).SecondsTimeRemaining));
            player.Record.Chests.Remove(chest);
            var pack = player.Data.Rules.Packs.CreateCardPack(chest.Pack, chest.Arena);
            player.TakeContents(pack);
            content = player.RememberPack(name, pack);
        }
        player.Answer(OperationsCode.UnlockChestSlotByGem, new() { [ParameterCode.ContentPack] = content });
    }
}
