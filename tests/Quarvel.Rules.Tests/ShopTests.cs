/*
 * Checks prices in gems and the life of an offer against the sheets. An offer's state lies in
 * OfferData, which Start and purchases change, and GetOpen derives from it and the given time
 * whether the row is still for sale.
 */
namespace Quarvel.Rules.Tests;

public class ShopTests
{
    private static readonly GameSheets Sheets = new();
    private static readonly GameRules Rules = new(Sheets, new SheetConfigManager(Sheets));

    [Fact]
    public void Prices_follow_the_sheets()
    {
        var constants = new SheetConfigManager(Sheets).constantSearchValueHelper;
        var goldForTen = (int)MathF.Round(10 / constants.Goldtogemrate);
        // Prices are rounded up: a single gold costs a whole gem, and one gold more than ten gems
        // buy costs 11.
        Assert.Equal((1, 10, 11), (Rules.Prices.GetGold(1), Rules.Prices.GetGold(goldForTen), Rules.Prices.GetGold(goldForTen + 1)));
        var refresh = constants.GemCostToRefreshDailyDeal;
        // Counts beyond the list go on paying its last price.
        Assert.Equal((refresh[0], refresh[2], refresh[^1]), (Rules.Prices.GetDealRefresh(0), Rules.Prices.GetDealRefresh(2), Rules.Prices.GetDealRefresh(9)));
        Assert.Null(Rules.Prices.GetSpins(3));
        Assert.Null(Rules.Prices.GetCardPack(ShopPackId.GoldPack1));
    }

    [Fact]
    public void An_offer_runs_from_its_first_showing_and_ends_by_time_or_purchase()
    {
        var now = new DateTime(2026, 12, 22, 0, 0, 0, DateTimeKind.Utc);
        var row = Sheets.Get<OperationConfig>().dataArray[1];
        var offer = new OfferData { offerId = row.Id };
        Assert.Null(Rules.Offers.GetOpen(offer, now));

        Rules.Offers.Start(offer, now);
        // The second start must not move the beginning, so the offer still closes Duration hours
        // after the first.
        Rules.Offers.Start(offer, now.AddDays(3));

        Assert.Equal(row, Rules.Offers.GetOpen(offer, now));
        Assert.Null(Rules.Offers.GetOpen(offer, now.AddHours(row.Duration)));
        offer.buyCount = row.Maxbuy;
        Assert.Null(Rules.Offers.GetOpen(offer, now));
        Assert.Contains(new Reward(RewardType.Card, row.Guaranteedcardid[0], (int)row.Guaranteedcardquantity[0]), OfferRules.GetContents(row));
    }
}
