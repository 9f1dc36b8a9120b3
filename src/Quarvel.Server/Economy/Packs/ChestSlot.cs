namespace Quarvel.Server;

/// How many keys the player holds by now.
internal sealed class ChestSlot : IOperation
{
    public void Run(Player player, Message request) => player.TellKeys();
}
