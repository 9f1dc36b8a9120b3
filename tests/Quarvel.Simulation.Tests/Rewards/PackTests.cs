/*
 * Checks that card packs keep to their row in the sheet: how many cards they hold, which rarities
 * are guaranteed and how often an extra one turns up. CalculateNumOfUnitCardOfEachSlot plans
 * rarities and amounts, and CreateCardPack yields the finished pack.
 */
namespace Quarvel.Simulation.Tests;

public class PackTests
{
    private readonly SheetConfigManager config = new();

    [Fact]
    public void Guaranteed_cards_come_out_of_the_packs_total()
    {
        var row = new CardPackConfigData { Totalcards = 10, Totalcardtypes = 3, Guaranteedepic = 1 };

        var slots = new CardPackContentCreator(config).CalculateNumOfUnitCardOfEachSlot(row);

        // The guaranteed epic takes one of the ten cards and one of the three types; the nine left
        // are split over two slots as 5 and 4.
        Assert.Equal([(Rarity.Epic, 1), (Rarity.Common, 5), (Rarity.Common, 4)], slots);
    }

    [Fact]
    public void Every_pack_holds_what_its_row_promises_in_every_arena()
    {
        var creator = new CardPackContentCreator(config);
        foreach (var row in config.GetCardPackConfigData())
            for (var seed = 0; seed < 20; seed++)
            {
                var pack = creator.CreateCardPack(row.CARDPACKTYPE, row.Arena, seed: seed);
                var units = pack.cardDatas.FindAll(card => card.cardType == CardType.CardUnit);

                // Only unit cards count towards the total; a pack may hold other kinds as well.
                Assert.Equal(row.Totalcards, units.Sum(unit => unit.quantity));
                Assert.InRange(pack.cardDatas.Count, 1, 9);
                Assert.All(units, unit => Assert.True(config.GetCardConfigData(unit.unitId)!.Isenableingame));
                if (pack.dualChoiceCardDatas != null)
                    Assert.Equal(pack.cardDatas.Count, pack.dualChoiceCardDatas.Count);
            }
    }

    [Fact]
    public void Extra_cards_are_as_likely_as_the_sheet_says()
    {
        var row = new CardPackConfigData { Totalcards = 5, Totalcardtypes = 2, Extralegendpercentage = 40 };
        const int packs = 4000;
        var lucky = 0;
        for (var seed = 0; seed < packs; seed++)
        {
            var sheets = new GameSheets();
            var creator = new CardPackContentCreator(config);
            if (creator.CalculateNumOfUnitCardOfEachSlot(row).Exists(slot => slot.rarity == Rarity.Legendary))
                lucky++;
        }
        // With 4000 draws at 40 percent the standard deviation is about 0.008, so the margin of
        // 0.04 is some five times that and chance alone hardly ever fails the test.
        Assert.InRange(lucky / (double)packs, 0.36, 0.44);
    }
}
