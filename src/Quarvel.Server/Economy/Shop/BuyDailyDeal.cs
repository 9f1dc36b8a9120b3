namespace Quarvel.Server;

/// One of today's deals, for gold: the one that the player saw, or none.
internal sealed class BuyDailyDeal : IOperation
{
    public void Run(Player player, Message request)
    {
        var slot = request.Int(ParameterCode.PackId);
        if (player.ShowPackAgain(request, slot.ToString(), unlessSeen: true))
            return;
        var board = player.Record.Deals;
        var deal = Array.Find(board.Deals, deal => deal.slotId == slot);
        Refusal.If(deal is null or { isItemCollected: true } || player.Now >= board.Until, ErrorCode.BuyDailyDeal, "Deal " + slot + " is not to be had");
        Refusal.If(!deal!.IsSameAs(RecordJson.Read<DailyDealData>(request.Text(ParameterCode.DailyDeal))), ErrorCode.BuyDailyDeal, "Deal " + slot + " is another one by now");
        Refusal.If(player.Record.Level < player.Data.Constants.Castlelvunlockdailydealslot[slot - 1], ErrorCode.BuyDailyDeal, "Deal " + slot + " is locked");

        player.Pay(gold: deal.priceInGold);
        deal.isItemCollected = true;
        deal.bonusQuantity = player.Data.Rules.Deals.MayDouble(deal) ? deal.quantity : 0;
        board.Bonus = deal.bonusQuantity > 0 ? deal : null;
        player.Count(TriggerType.BuyDailyShopItem, 1);
        player.Answer(OperationsCode.BuyDailyDeal, new() { [ParameterCode.PackId] = slot, [ParameterCode.BonusReward] = RecordJson.Write(deal) });
        player.Give(deal.Reward, request, slot.ToString());
    }
}
