namespace Quarvel.Rules.Tests;

public class DailyDealTests
{
    [Fact]
    public void Deals_suit_the_arena_and_the_day()
    {
        var config = new SheetConfigManager();
        var deals = new DailyDealGenerateHelper(config);
        var firstOffer = Enum.Parse<Rarity>(config.GetShopDailyDealConfigDatas()[0].Offertype[0]);
        var twice = 0;

        for (var day = 0; day < 300; day++)
        {
            var arena = day % 10 + 1;
            var isFree = day % 7 == 0;
            var today = deals.GetDailyDealArray(isFree, arena);

            Assert.Equal([1, 2, 3], today.Select(deal => deal.slotId));
            Assert.Equal(isFree, today[0].priceInGold == 0);
            if (!isFree)
                Assert.Equal(firstOffer, config.GetCardConfigData(today[0].contentId)!.RARITY);
            Assert.All(today.Skip(1), deal => Assert.True(deal.priceInGold > 0));
            Assert.All(today.Where(deal => deal.dealType == DailyDealItemType.Card), deal =>
                Assert.True(config.GetCardConfigData(deal.contentId) is { Isenableingame: true } card && card.Unlockatarena <= arena));
            if (today.Distinct().Count() < 3)
                twice++;
        }
        // The first arena knows so few rare cards that a repeat can slip through.
        Assert.InRange(twice, 0, 6);
    }
}
