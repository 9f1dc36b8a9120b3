namespace Quarvel.Server;

/// Gold for gems, as much as a purchase lacks.
internal sealed class BuyGoldFree : IOperation
{
    public void Run(Player player, Message request)
    {
        var gold = request.Int(ParameterCode.Gold);
        Refusal.If(gold < 1, ErrorCode.InvalidParameters, "Nothing is missing");

        player.Pay(gems: (int)MathF.Ceiling(gold * player.Data.Constants.Goldtogemrate));
        player.Earn(gold: gold);
    }
}
