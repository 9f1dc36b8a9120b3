namespace Quarvel.Server;

internal sealed class UserDailyDeal : IOperation
{
    public void Run(Player player, Message request) => player.TellDeals();
}
