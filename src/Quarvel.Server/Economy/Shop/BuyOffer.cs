namespace Quarvel.Server;

/// A special offer with all that is in it.
internal sealed class BuyOffer : IOperation
{
    public void Run(Player player, Message request)
    {
        var (id, rules) = (request.Int(ParameterCode.OfferId), player.Data.Rules);
        var offer = player.Record.Offers.Find(offer => offer.offerId == id);
        var row = offer is null ? null : rules.Offers.GetOpen(offer, player.Now);
        Refusal.If(row is null, ErrorCode.BuyOffer, "Offer " + id + " is not open");

        if (row!.CURRENCYTYPE == CurrencyType.Gold)
            player.Pay(gold: (int)row.Cost);
        else
            player.Pay(gems: (int)row.Cost);
        offer!.buyCount++;
        // First: the answer makes the client draw the offer anew.
        player.TellOffers();

        var bought = new Parameters { [ParameterCode.OfferId] = id, [ParameterCode.PackUID] = Player.PackId(request) };
        foreach (var reward in OfferRules.GetContents(row))
            if (reward.Type == RewardType.Pack)
            {
                var pack = rules.Packs.CreateCardPack((CardPackType)reward.Id, player.Record.Battles.Arena);
                player.TakeContents(pack);
                bought[ParameterCode.ContentPack] = player.RememberPack($"Offer {Player.PackId(request)}", pack);
            }
            else
            {
                player.Give(reward, request);
                var (code, value) = Describe(player, reward);
                bought[code] = value;
            }
        player.Answer(OperationsCode.BuyOffer, bought);
    }

    private static (ParameterCode Code, object Value) Describe(Player player, Reward reward) => reward.Type switch
    {
        RewardType.Gold => (ParameterCode.Gold, reward.Quantity),
        RewardType.Gem => (ParameterCode.Gem, reward.Quantity),
        RewardType.Key => (ParameterCode.KeyPack, reward.Quantity),
        _ => (ParameterCode.IdCard, RecordJson.Write(new InventoryCard((short)reward.Id, (byte)player.LevelOf(reward.Id), (ushort)reward.Quantity))),
    };
}
