namespace Quarvel.Server;

/// A video shortens the wait for a pack, once for each.
internal sealed class ChestReduceTimeByAds : IOperation
{
    public void Run(Player player, Message request)
    {
        var chest = player.GetChest(request.Int(ParameterCode.IdSlot));
        Refusal.If(chest.Ready is null || chest.Ready <= player.Now, ErrorCode.OpenSlot, "Slot " + chest.Slot + " doesn't count down");
        Refusal.If(chest.IsHurried, ErrorCode.OpenSlot, "Slot " + chest.Slot + " was hurried already");
        chest.IsHurried = true;
        chest.Ready -= TimeSpan.FromSeconds(player.Data.Constants.Unlockchesttimereducebyplayingads);
        player.TellChest(chest, OperationsCode.ChestReduceTimeByAds);
    }
}
