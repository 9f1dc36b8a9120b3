namespace Quarvel.Server;

/// Opens a waiting pack; the time that is left costs gems. Who repeats his request gets the same pack, even when another one waits there by now.
internal sealed class UnlockChestSlotByGem : IOperation
{
    /// For requests that don't name their pack.
    private static readonly TimeSpan Repetitions = TimeSpan.FromMinutes(5);

    public void Run(Player player, Message request)
    {
        var (slot, id) = (request.Int(ParameterCode.IdSlot), Player.PackId(request));
        var name = $"Slot {slot} {id}";
        var content = player.Record.OpenedPacks.Find(pack => pack.Request == name && (id != "" || player.Now - pack.Time < Repetitions))?.Content;
        if (content is null)
        {
            var chest = player.GetChest(slot);
            player.Pay(gems: player.Data.Rules.Prices.GetTime(player.Describe(chest).SecondsTimeRemaining));
            player.Record.Chests.Remove(chest);
            var pack = player.Data.Rules.Packs.CreateCardPack(chest.Pack, chest.Arena);
            player.TakeContents(pack);
            content = player.RememberPack(name, pack);
        }
        player.Answer(OperationsCode.UnlockChestSlotByGem, new() { [ParameterCode.ContentPack] = content, [ParameterCode.PackUID] = id });
    }
}
