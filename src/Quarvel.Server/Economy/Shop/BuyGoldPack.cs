namespace Quarvel.Server;

/// Gold from the shop. Every request is a purchase: its pack id is that of some older pack.
internal sealed class BuyGoldPack : IOperation
{
    public void Run(Player player, Message request)
    {
        var id = request.Int(ParameterCode.PackId);
        var pack = player.Data.Rules.Prices.GetGoldPack((ShopPackId)id);
        Refusal.If(pack is null, ErrorCode.BuyGold, "The shop has no gold pack " + id);

        player.Pay(gems: pack!.Priceingem);
        player.Earn(gold: pack.Goldquantity);
        player.Answer(OperationsCode.BuyGoldPack, new()
        {
            [ParameterCode.Gem] = player.Record.Purse.Gems,
            [ParameterCode.Gold] = player.Record.Purse.Gold,
        });
    }
}
