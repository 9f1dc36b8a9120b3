namespace Quarvel.Server;

/// Who has asked never hears of it.
internal sealed class DenyFriend : IOperation
{
    public void Run(Player player, Message request)
    {
        player.Record.Circle.Requests.Remove(request.Text(ParameterCode.UserId));
        player.Answer(OperationsCode.DenyFriend);
    }
}
