namespace Quarvel.Server;

/// Some pack for the first empty slot, to try them out.
internal sealed class AddChestSlot : IOperation
{
    public void Run(Player player, Message request)
    {
        player.RefuseUnlessDeveloper();
        var pack = (CardPackType)Random.Shared.Next((int)CardPackType.SilverPack, (int)CardPackType.LegendaryPack + 1);
        Refusal.If(!player.AddChest(pack, player.Record.Battles.Arena), ErrorCode.InvalidRequest, "All slots are full");
    }
}
