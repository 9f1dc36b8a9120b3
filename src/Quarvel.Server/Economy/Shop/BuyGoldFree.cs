namespace Quarvel.Server;

/// Gold for gems, as much as a purchase lacks.
internal sealed class BuyGoldFree : IOperation
{
    public void Run(Player player, Message request)
    {
        var gold = request.Int(ParameterCode.Gold);
        Refusal.If(gold < 1, ErrorCode.InvalidParameters, "Nothing is missing");

        player.Pay(gems: player.Data.Rules.Prices.GetGold(gold));
        player.Earn(gold: gold);
        player.Answer(OperationsCode.BuyGoldFree);
    }
}
