namespace Quarvel.Server;

internal sealed class Mail : IOperation
{
    public void Run(Player player, Message request) =>
        player.Answer(OperationsCode.Mail, new() { [ParameterCode.Mail] = RecordJson.Write(player.Record.Letters.Unread) });
}
