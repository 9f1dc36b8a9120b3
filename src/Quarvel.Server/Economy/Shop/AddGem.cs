namespace Quarvel.Server;

internal sealed class AddGem : IOperation
{
    private const int Gems = 1000;

    public void Run(Player player, Message request)
    {
        player.RefuseUnlessDeveloper();
        player.Earn(gems: Gems);
    }
}
