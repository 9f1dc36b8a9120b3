namespace Quarvel.Server;

internal sealed class CancelFindMatch : IOperation
{
    public void Run(Player player, Message request)
    {
        // Too late: an answer would take the client out of the battle that it is preparing.
        if (player.Record.Battles.Table != "")
            return;
        player.Wish = null;
        player.Answer(OperationsCode.CancelFindMatch);
    }
}
