/*
 * Answers with the quests, which TellQuests brings up to date first.
 */
namespace Quarvel.Server;

internal sealed class Quest : IOperation
{
    public void Run(Player player, Message request) => player.TellQuests();
}
