namespace Quarvel.Server;

/// A pack for the first empty slot, to try them out.
internal sealed class AddChestSlot : IOperation
{
    private const int Slots = 4;

    public void Run(Player player, Message request)
    {
        player.RefuseUnlessDeveloper();
        var chests = player.Record.Chests;
        Refusal.If(chests.Count >= Slots, ErrorCode.InvalidRequest, "All slots are full");
        var chest = new Chest
        {
            Slot = Enumerable.Range(0, Slots).First(slot => !chests.Exists(chest => chest.Slot == slot)),
            Arena = player.Record.Battles.Arena,
            Pack = (CardPackType)Random.Shared.Next((int)CardPackType.SilverPack, (int)CardPackType.LegendaryPack + 1),
        };
        chests.Add(chest);
        player.TellChest(chest);
    }
}
