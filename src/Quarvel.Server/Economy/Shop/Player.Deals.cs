namespace Quarvel.Server;

internal partial class Player
{
    /// Draws new ones when a day has passed.
    public void TellDeals()
    {
        if (Now >= Record.Deals.Until)
            Record.Deals = new() { Until = Now.Date.AddDays(1), Deals = DrawDeals(), Bonus = Record.Deals.Bonus };
        var board = Record.Deals;
        Answer(OperationsCode.UserDailyDeal, new()
        {
            [ParameterCode.DateTime] = board.Until.Ticks,
            [ParameterCode.Param_1] = board.VideoRefreshes,
            [ParameterCode.Param_2] = board.GemRefreshes,
            [ParameterCode.DailyDeal] = RecordJson.Write(board.Deals),
        });
    }

    /// A gift stays one until it is taken.
    public void RefreshDeals()
    {
        var hasGift = Array.Exists(Record.Deals.Deals, deal => deal is { priceInGold: 0, isItemCollected: false });
        Record.Deals.Deals = Data.Rules.Deals.GetDailyDealArray(hasGift, Record.Battles.Arena);
    }

    private DailyDealData[] DrawDeals()
    {
        var rules = Data.Rules.Deals;
        return rules.GetDailyDealArray(rules.IsFreeDay(Record.Created, Record.LastVisit, Now), Record.Battles.Arena);
    }
}
