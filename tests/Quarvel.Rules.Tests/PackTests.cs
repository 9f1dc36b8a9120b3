/*
 * Checks the card packs that CardPackContentCreator draws against the rows of the sheets they come
 * from. Exact promises, such as totals or guaranteed cards, are compared directly, while chances
 * are checked by drawing thousands of packs and allowing a margin. The creator gets its random
 * services from a factory fed by one seeded generator, and xUnit builds the class anew for each
 * test, so a test's seeds do not depend on which tests ran before it.
 */
namespace Quarvel.Rules.Tests;

public class PackTests
{
    private readonly SheetConfigManager config = new();
    private readonly CardPackContentCreator creator;
    private readonly Random seeds = new(1);

    public PackTests() => creator = new(config, () => new CustomRandomService(seeds.Next()));

    [Fact]
    public void Guaranteed_cards_come_out_of_the_packs_total()
    {
        var row = new CardPackConfigData { Totalcards = 10, Totalcardtypes = 3, Guaranteedepic = 1 };

        var slots = creator.CalculateNumOfUnitCardOfEachSlot(row, new CustomRandomService(1));

        // The guaranteed epic is taken off first: 10 - 1 leaves 9 cards for the other two of the
        // three types, split 5 and 4.
        Assert.Equal([(Rarity.Epic, 1), (Rarity.Common, 5), (Rarity.Common, 4)], slots);
    }

    [Fact]
    public void Every_pack_holds_what_its_row_promises_in_every_arena()
    {
        foreach (var row in config.GetCardPackConfigData())
            for (var i = 0; i < 20; i++)
            {
                var pack = creator.CreateCardPack(row.CARDPACKTYPE, row.Arena);
                var units = pack.cardDatas.FindAll(card => card.cardType == CardType.CardUnit);

                Assert.Equal(row.Totalcards, units.Sum(unit => unit.quantity));
                // Counts all entries, not only units, so gold and the like take up room among the
                // nine too.
                Assert.InRange(pack.cardDatas.Count, 1, 9);
                Assert.All(units, unit => Assert.True(config.GetCardConfigData(unit.unitId)!.Isenableingame));
                if (pack.dualChoiceCardDatas != null)
                    Assert.Equal(pack.cardDatas.Count, pack.dualChoiceCardDatas.Count);
            }
    }

    [Fact]
    public void Extra_cards_are_as_likely_as_the_sheet_says()
    {
        var chance = config.GetCardPackConfigData(CardPackType.MagicalPack, 1)!.Extraheropercentage / 100;
        const int packs = 4000;

        // A pack counts once, however many hero cards it holds, because the sheet gives a chance
        // per pack.
        var lucky = Enumerable.Range(0, packs).Count(_ => creator.CreateCardPack(CardPackType.MagicalPack, 1)
            .cardDatas.Exists(card => card.cardType == CardType.CardUnit && config.GetCardConfigData(card.unitId)!.RARITY == Rarity.Hero));

        // With 4000 packs the standard deviation is at most 0.008, so a margin of 0.04 is about
        // five of them.
        Assert.InRange(lucky / (double)packs, chance - 0.04, chance + 0.04);
    }

    [Fact]
    public void Every_card_of_a_rarity_is_as_likely_as_the_others()
    {
        foreach (var type in (CardPackType[])[CardPackType.GoldenPack, CardPackType.PumpkinPack, CardPackType.PlatinumPack])
            foreach (var rarity in Enumerable.Range(0, 20000).SelectMany(_ => creator.CreateCardPack(type, 10).cardDatas)
                .Where(card => card.cardType == CardType.CardUnit).GroupBy(card => config.GetCardConfigData(card.unitId)!.RARITY))
            {
                var counts = rarity.CountBy(card => card.unitId).Select(card => card.Value).ToArray();
                // Rarities with fewer than 400 draws per card on average are let through, as
                // chance alone could spread them widely: 3 cards with 1100 draws pass unchecked,
                // with 1200 they are compared.
                Assert.True(counts.Sum() < 400 * counts.Length || counts.Max() < 1.5 * counts.Min(), $"{rarity.Key} of {type}: {string.Join(' ', counts)}");
            }
    }

    [Fact]
    public void The_first_packs_hold_what_their_rows_say()
    {
        foreach (var row in config.GetTutorialCardpack())
        {
            var pack = creator.CreateTutorialPack(row);
            Assert.True(pack.cardPackType > 0);
            Assert.Equal(row.Goldvalue, pack.GetCardByCardType(CardType.Gold)!.quantity);
            // Compares sequences, so the units must also stand in the order of the row's ids.
            Assert.Equal(row.Cardid, pack.cardDatas.Where(card => card.cardType == CardType.CardUnit).Select(card => card.unitId));
        }
    }

    [Fact]
    public void A_season_ends_with_cards_that_the_player_lacks()
    {
        var seasons = new SeasonRules(config.constantSearchValueHelper, new GameSheets().Get<SeasonRewardConfig>().dataArray);
        var cards = config.GetCardConfigDatas().Where(card => card.Isenableingame && card.Id < 10000).ToList();
        var lacking = cards.First(card => card.RARITY == Rarity.Legendary);
        // The player owns all cards but one, so that one must turn up in the pack.
        var owned = cards.Where(card => card != lacking).Select(card => card.Id).ToHashSet();

        var pack = creator.CreateSeasonPack(seasons.GetReward(4500)!, owned);

        Assert.Equal(9, pack.cardDatas.Count);
        Assert.Contains(pack.cardDatas, card => card.unitId == lacking.Id && card.quantity == 2);
        Assert.Equal(pack.cardDatas.Count, pack.cardDatas.DistinctBy(card => (card.cardType, card.unitId)).Count());
    }
}
