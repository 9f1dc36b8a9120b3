namespace Quarvel.Server;

/// A pack from the shop, for gems.
internal sealed class BuyCardPack : IOperation
{
    public void Run(Player player, Message request)
    {
        var id = (ShopPackId)request.Int(ParameterCode.PackId);
        if (player.ShowPackAgain(request, id.ToString()))
            return;
        var pack = player.Data.Rules.Prices.GetCardPack(id);
        Refusal.If(pack is null, ErrorCode.InvalidParameters, "The shop has no card pack " + id);

        player.Pay(gems: pack!.Priceingem);
        player.Answer(OperationsCode.BuyCardPack);
        player.OpenPack(request, player.Data.Rules.Packs.CreateCardPack(pack.CARDPACKTYPE, player.Record.Battles.Arena), id.ToString());
    }
}
