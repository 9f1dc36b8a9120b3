namespace Quarvel.Server;

/// Opens a waiting pack; the time that is left costs gems, but never more than the player was shown. Who repeats his request gets the same pack, even when another one waits there by now.
internal sealed class UnlockChestSlotByGem : IOperation
{
    /// For requests that don't name their pack.
    private static readonly TimeSpan Repetitions = TimeSpan.FromMinutes(5);

    /// So far the player's clock may be ahead.
    private const int Leeway = 10;

    public void Run(Player player, Message request)
    {
        var (slot, id) = (request.Int(ParameterCode.IdSlot), Player.PackId(request));
        var name = $"Slot {slot} {id}";
        var content = player.Record.OpenedPacks.Find(pack => pack.Request == name && (id != "" || player.Now - pack.Time < Repetitions))?.Content;
        if (content is null)
        {
            var chest = player.GetChest(slot);
            player.Pay(gems: GetPrice(player, chest, request.Has(ParameterCode.Gem) ? request.Int(ParameterCode.Gem) : int.MaxValue));
            player.Record.Chests.Remove(chest);
            var pack = player.Data.Rules.Packs.CreateCardPack(chest.Pack, chest.Arena);
            player.TakeContents(pack);
            content = player.RememberPack(name, pack);
        }
        player.Answer(OperationsCode.UnlockChestSlotByGem, new() { [ParameterCode.ContentPack] = content, [ParameterCode.PackUID] = id });
    }

    /// Whoever can't have it for that gets the pack back as it is.
    private static int GetPrice(Player player, Chest chest, int shown)
    {
        var (slot, prices) = (player.Describe(chest), player.Data.Rules.Prices);
        var price = Math.Min(prices.GetTime(chest.Pack, slot.SecondsTimeRemaining), shown);
        var isFair = price >= prices.GetTime(chest.Pack, Math.Max(slot.SecondsTimeRemaining - Leeway, 0));
        if (isFair && price <= player.Record.Purse.Gems)
            return price;
        throw new Refusal(isFair ? ErrorCode.InsufficientGem : ErrorCode.OpenSlot, $"{slot.SecondsTimeRemaining} s for {shown} gems") { Truth = new() { [ParameterCode.SlotData] = RecordJson.Write(slot) } };
    }
}
