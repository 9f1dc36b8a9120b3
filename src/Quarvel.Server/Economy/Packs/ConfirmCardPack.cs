namespace Quarvel.Server;

/// The player has seen a pack and won't ask for it again.
internal sealed class ConfirmCardPack : IOperation
{
    public void Run(Player player, Message request)
    {
        var (packs, id) = (player.Record.OpenedPacks, request.Text(ParameterCode.PackUID));
        if (id != "" && packs.FindLastIndex(pack => pack.Id == id) is >= 0 and var seen)
            packs[seen] = packs[seen] with { IsSeen = true };
    }
}
