namespace Quarvel.Rules.Tests;

public class DailyDealTests
{
    [Fact]
    public void Deals_suit_the_arena_and_the_day()
    {
        var config = new SheetConfigManager();
        var deals = new DailyDealGenerateHelper(config);
        var firstOffer = Enum.Parse<Rarity>(config.GetShopDailyDealConfigDatas()[0].Offertype[0]);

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
        }
    }

    [Theory]
    [InlineData(DailyDealItemType.Gem, 0, 0, true), InlineData(DailyDealItemType.Gem, 0, 200, false), InlineData(DailyDealItemType.CardPack, 1, 0, false)]
    [InlineData(DailyDealItemType.Card, 1007, 80, true), InlineData(DailyDealItemType.Card, 1029, 4000, false), InlineData(DailyDealItemType.Card, 1, 500, false)]
    public void A_film_doubles_gifts_and_what_is_cheap(DailyDealItemType type, int content, int price, bool mayDouble) =>
        Assert.Equal(mayDouble, new DailyDealGenerateHelper(new SheetConfigManager()).MayDouble(new() { dealType = type, contentId = content, priceInGold = price }));

    /// There is a single rare card in the first arena, and two slots mostly want one.
    [Fact]
    public void No_day_offers_the_same_thing_twice()
    {
        var deals = new DailyDealGenerateHelper(new SheetConfigManager());
        var twice = Enumerable.Range(0, 2000).Count(day => deals.GetDailyDealArray(day % 2 == 0, 1).Distinct().Count() < 3);
        Assert.Equal(0, twice);
    }
}
