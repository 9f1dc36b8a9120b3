namespace Quarvel.Server;

/// Starts to open a waiting pack, one at a time.
internal sealed class OpenSlot : IOperation
{
    public void Run(Player player, Message request)
    {
        var chest = player.GetChest(request.Int(ParameterCode.IdSlot));
        Refusal.If(player.Record.Chests.Exists(other => other.Ready > player.Now), ErrorCode.OpenSlot, "Another one opens");
        chest.Ready ??= player.Now.AddSeconds(player.Describe(chest).TimeToOpenInSec);
        player.TellChest(chest);
    }
}
