namespace Quarvel.Rules.Tests;

public class PackTests
{
    private readonly SheetConfigManager config = new();

    [Fact]
    public void Guaranteed_cards_come_out_of_the_packs_total()
    {
        var row = new CardPackConfigData { Totalcards = 10, Totalcardtypes = 3, Guaranteedepic = 1 };

        var slots = new CardPackContentCreator(config).CalculateNumOfUnitCardOfEachSlot(row);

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
        var creator = new CardPackContentCreator(config);
        var chance = config.GetCardPackConfigData(CardPackType.MagicalPack, 1)!.Extraheropercentage / 100;
        const int packs = 4000;

        var lucky = Enumerable.Range(0, packs).Count(seed => creator.CreateCardPack(CardPackType.MagicalPack, 1, seed: seed)
            .cardDatas.Exists(card => card.cardType == CardType.CardUnit && config.GetCardConfigData(card.unitId)!.RARITY == Rarity.Hero));

        Assert.InRange(lucky / (double)packs, chance - 0.04, chance + 0.04);
    }
}
