namespace Quarvel.Server;

/// How far the giant's quest of the casual modes is.
internal sealed class CasualModeInformation : IOperation
{
    public void Run(Player player, Message request) => player.TellGiantQuest();
}
