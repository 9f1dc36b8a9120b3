namespace Quarvel.Server;

/// A card grows by its copies and gold, and its player by what he learns from it.
internal sealed class UpgradeCard : IOperation
{
    public void Run(Player player, Message request)
    {
        var id = request.Short(ParameterCode.IdCard);
        var upgrades = player.Data.Rules.Upgrades;
        var card = player.Record.Cards.Find(card => card.CardId == id);
        Refusal.If(card is not null && request.Has(ParameterCode.Level) && request.Int(ParameterCode.Level) != card.Level, ErrorCode.SameRequest, "Card " + id + " has grown already");
        var price = card is null ? null : upgrades.PriceOf(card);
        Refusal.If(price is null, ErrorCode.UpgradeCard, "Card " + id + " cannot grow now");

        Refusal.If(price!.goldRequire > player.Record.Purse.Gold, ErrorCode.UpgradeCard, "Card " + id + " costs " + price.goldRequire + " gold");
        player.Pay(gold: price.goldRequire);
        upgrades.Upgrade(card!, price);
        player.Count(TriggerType.UpgradeAnyCard, 1, player.Data.Config.GetCardConfigData(id)!.RARITY);
        player.Answer(OperationsCode.UpgradeCard, new() { [ParameterCode.Cards] = RecordJson.Write(card!) });
        player.Learn(price.expReceive);
    }
}
