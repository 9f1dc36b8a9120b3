namespace Quarvel.Server;

/// How far the giant's quest of the casual modes is.
internal sealed class CasualModeInformation : IOperation
{
    public void Run(Player player, Message request)
    {
        player.RenewGiantQuest();
        player.Answer(OperationsCode.CasualModeInformation, new() { [ParameterCode.Data] = RecordJson.Write(player.Record.GiantQuest) });
    }
}
