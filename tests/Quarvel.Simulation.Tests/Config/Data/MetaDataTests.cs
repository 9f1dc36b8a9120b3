/*
 * Checks the data sheets against each other: packs, arenas, rewards, seasons, quests, shop items
 * and texts must fit together across files. Each test walks its sheets with Each, looks up cards,
 * packs and enum names through the base class, and reports with NoFaults at its end, so that one
 * run shows the faults of all its sheets. Missing rows are sought with Check from the list of what
 * is needed, because Each can only judge rows that are there.
 */
namespace Quarvel.Simulation.Tests;

public class MetaDataTests : DataRules
{
    [Fact]
    public void Packs_have_a_row_for_every_arena()
    {
        var rows = sheets.Get<CardPackConfig>().dataArray;
        foreach (var type in Enum.GetValues<CardPackType>())
        {
            // SequenceEqual compares count, order and start at once: with three arenas the rows of
            // a type must read 1, 2, 3, and a missing, doubled or swapped row fails.
            Check(rows.Where(row => row.CARDPACKTYPE == type).Select(row => row.Arena).SequenceEqual(Enumerable.Range(1, ArenaCount)),
                $"CardPackConfig.json: {type} needs one row an arena, in order");
            Check(sheets.Get<CardPackGeneralConfig>().dataArray.Any(row => row.CARDPACKTYPE == type && row.Packid == (int)type),
                $"CardPackGeneralConfig.json: {type} is missing");
        }
        Each(sheets.Get<CardPackConfig>(), (row, _, rule) =>
        {
            rule(row.Packid == (int)row.CARDPACKTYPE, "packid", "is another pack's");
            // The list pattern also demands exactly two numbers: [5, 5] passes, while [5] and [9,
            // 5] fail.
            rule(row.Goldrange is [var least, var most] && least <= most, "goldrange", "needs the least and the most");
            // A pack with a gem chance of 0 passes whatever its range holds; any other chance
            // needs an ordered pair.
            rule(row.Gempercentage == 0 || row.Gemrange is [var few, var many] && few <= many, "gemrange", "needs the least and the most");
            // The four guaranteed counts and 4 more must fit into the total: one rare and one epic
            // need at least 6 cards. Pack 0 is exempt.
            rule(row.Guaranteedrare + row.Guaranteedepic + row.Guaranteedhero + row.Guaranteedlegend + 4 <= row.Totalcards || row.Packid == 0, "totalcards", "promises more than it holds");
            // The three bonus lists belong together by position, so they must be equally long.
            // Rows without a bonus card are not looked at.
            rule(!row.Havebonuscard || row.Bonuscardquantity > 0 && row.Bonuscardtypes.Length == row.Bonuscardtypeweights.Length
                && row.Bonuscardtypes.Length == row.Bonuscardtypequantity.Length, "bonuscardtypes", "needs a weight and a quantity for each letter");
        });
        Each(sheets.Get<ChestCycleConfig>(), (row, _, rule) => rule(IsPack(row.Packid), "packid", "no such pack"));
        Each(sheets.Get<DailyRewardConfig>(), (row, _, rule) => rule(IsPack(row.Packid), "packid", "no such pack"));
        foreach (var id in new[] { 0, 1, 2, 100, 101, 102 })
            Check(sheets.Get<TutorialCardPackConfig>().dataArray.Any(row => row.Id == id), $"TutorialCardPackConfig.json: lesson {id} gives nothing");
        Each(sheets.Get<TutorialCardPackConfig>(), (row, _, rule) =>
        {
            rule(row.CARDPACKTYPE > 0, "cardpacktype", "the end screen takes the first pack for none");
            // Card gives null for an unknown id, and null fails the pattern just as a disabled
            // card does, so both are reported alike. An empty list passes if the values are empty
            // too.
            rule(row.Cardid.Length == row.Cardvalue.Length && row.Cardid.All(id => Card(id) is { Isenableingame: true }), "cardid", "no such card");
        });
        foreach (var type in new[] { DailySpinType.FreeSpin, DailySpinType.AdsSpin, DailySpinType.GemSpin })
            Check(sheets.Get<LuckySpinCycleConfig>().dataArray.Where(row => row.SPINTYPE == type).Select(row => row.Step).SequenceEqual(Enumerable.Range(1, 7)),
                $"LuckySpinCycleConfig.json: {type} needs the steps 1 to 7, in order");
        // All is true for an empty list, hence the separate check of the length.
        Each(sheets.Get<LuckySpinCycleConfig>(), (row, _, rule) => rule(row.Slots.Length > 0 && row.Slots.All(slot => slot is >= 1 and <= 8), "slots", "the wheel has fields 1 to 8"));
        NoFaults();
    }

    [Fact]
    public void The_way_up_the_valley_has_no_gaps()
    {
        var arenas = sheets.Get<ArenaConfig>().dataArray;
        Each(sheets.Get<ArenaConfig>(), (row, i, rule) =>
        {
            rule(row.Arena == i + 1, "arena", $"must be {i + 1}");
            // The test for i == 0 comes first because row 0 has no predecessor to index. Equal
            // thresholds fail too: each arena must lie strictly higher.
            rule(i == 0 || row.Upthreshold > arenas[i - 1].Upthreshold, "upthreshold", "below the arena before");
        });
        // Asked outside the loop, as only the last row has this rule. A threshold of 9999999 still
        // fails, 10000000 passes.
        Check(arenas[^1].Upthreshold > 9999999, "ArenaConfig.json: the last arena must have no way up");

        var road = sheets.Get<RoadmapRewardConfig>().dataArray;
        Each(sheets.Get<RoadmapRewardConfig>(), (row, i, rule) =>
        {
            rule(row.Id == i + 1, "id", $"must be {i + 1}");
            rule(i == 0 || row.Trophy > road[i - 1].Trophy, "trophy", "below the step before");
            rule(row.Rewardquantity > 0, "rewardquantity", "gives nothing");
            // A pack reward has one option, which must repeat Rewardid: Rewardid 3 goes with [3],
            // not with [3, 4] or an empty list.
            if (row.REWARDTYPE == RewardType.Pack)
                rule(row.Rewardidoptions is [var pack] && pack == row.Rewardid && IsPack(pack), "rewardidoptions", "no such pack");
            // All stops at the first failure and tests the card itself before its rarity.
            // Card(row.Rewardidoptions[0]) is therefore known to exist when the rarities are
            // compared, which makes the ! hold.
            if (row.REWARDTYPE == RewardType.Card)
                rule(row.Rewardidoptions.Length > 0 && row.Rewardidoptions.All(id => Card(id) is { Isenableingame: true } card && card.RARITY == Card(row.Rewardidoptions[0])!.RARITY),
                    "rewardidoptions", "a choice is between cards of one rarity");
        });

        // Probes far, near and even scores for both outcomes. The comparison with 0 is made first
        // and must equal isWon: a row for a win has to give more than 0, a row for a loss 0 or
        // less.
        foreach (var difference in new[] { -1000, -50, 0, 50, 1000 })
            foreach (var isWon in new[] { true, false })
                Check(sheets.Get<TrophyRewardConfig>().dataArray.Any(row => row.Iswinning == isWon && row.Trophyreward > 0 == isWon
                    && row.Scoredifferencerange is [var least, var most] && least <= difference && difference <= most), $"TrophyRewardConfig.json: nothing for a difference of {difference}");

        var seasons = sheets.Get<SeasonRewardConfig>().dataArray;
        // Ranges must join without gap or overlap: the first starts at 0, and after a Maxmedal of
        // 99 the next Minmedal has to be 100. A range of a single value is allowed.
        Each(sheets.Get<SeasonRewardConfig>(), (row, i, rule) =>
            rule(row.Minmedal == (i == 0 ? 0 : seasons[i - 1].Maxmedal + 1) && row.Maxmedal >= row.Minmedal, "minmedal", "leaves a gap"));
        Each(sheets.Get<SeasonConfig>(), (row, _, rule) =>
        {
            rule(row.Gameplaymode.All(mode => Names<GameplayMode>(mode)), "gameplaymode", "no such mode");
            rule(row.Gameplaymode.Length == row.Modechallengecards.Length, "modechallengecards", "one card for each mode");
            // The value -1 passes without a lookup; any other id must be an enabled card.
            rule(row.Modechallengecards.All(id => id == -1 || Card(id) is { Isenableingame: true }), "modechallengecards", "no such card");
        });
        NoFaults();
    }

    [Fact]
    public void Quests_ask_for_what_can_be_done()
    {
        Unique(sheets.Get<QuestConfig>(), "id", row => row.Id);
        Each(sheets.Get<QuestConfig>(), (row, _, rule) =>
        {
            rule(row is { Targetquantity: > 0, Questrewardquantity: > 0, Weight: > 0 }, "targetquantity", "needs a target, a reward and a weight");
            // The trigger type decides how many parameters a row carries. Only if its words
            // include CardName are the parameters read as card ids, so other numbers are not
            // mistaken for cards.
            var kind = QuestKind.Of(row.TRIGGERTYPE);
            rule(row.Triggerparams.Length == kind.Parameters, "triggerparams", $"{row.TRIGGERTYPE} takes {kind.Parameters}");
            if (kind.Words.Contains(QuestWord.CardName))
                rule(row.Triggerparams.All(id => Card(id) is { Isenableingame: true }), "triggerparams", "no such card");
        });
        NoFaults();
    }

    [Fact]
    public void The_shop_sells_what_exists()
    {
        // Row i must carry the number CardPack1 + i and the pack SoldPacks[i]. A further row needs
        // a further entry in SoldPacks, or the index runs past the end and the test throws instead
        // of naming the row.
        Each(sheets.Get<ShopPackConfig>(), (row, i, rule) => rule(row.SHOPPACKID == ShopPackId.CardPack1 + i && row.CARDPACKTYPE == SoldPacks[i], "cardpacktype", "is sold under another number"));
        Each(sheets.Get<ShopPackConfig>(), (row, _, rule) => rule(row.Priceingem > 0, "priceingem", "is given away"));
        Each(sheets.Get<ShopGoldConfig>(), (row, i, rule) => rule(row.SHOPPACKID == ShopPackId.GoldPack1 + i && row.Priceingem > 0, "shoppackid", "is another item's"));
        Each(sheets.Get<ShopGemConfig>(), (row, i, rule) => rule(row.SHOPPACKID == ShopPackId.GemPack1 + i && row.Storekey != "", "shoppackid", "is another item's"));

        var items = sheets.Get<DailyDealItemConfig>().dataArray;
        Each(sheets.Get<ShopDailyDealConfig>(), (row, i, rule) =>
        {
            rule(row.Slot == i + 1, "slot", $"must be {i + 1}");
            // Type, weight and first arena of an offer share one position in the three lists.
            rule(row.Offertype.Length == row.Chanceweight.Length && row.Offertype.Length == row.Minarena.Length, "offertype", "three lists of one length");
            rule(row.Minarena.Contains(1), "minarena", "offers nothing in the first arena");
            // An offer type needs an item row with at least one quantity, or the slot would have
            // nothing to hand out.
            foreach (var type in row.Offertype)
                rule(items.Any(item => item.Offertype == type && item.Quantities.Length > 0), "offertype", $"{type} is not in DailyDealItemConfig.json");
        });
        Each(sheets.Get<DailyDealItemConfig>(), (row, _, rule) => rule(
            row.Offertype is "Gold" or "Gem" || Names<Rarity>(row.Offertype) || Names<CardPackType>(row.Offertype),
            "offertype", "neither money nor a rarity nor a pack"));

        Each(sheets.Get<OperationConfig>(), (row, i, rule) =>
        {
            // Ids start at 0 here, unlike the arenas and the road, so row 0 has id 0 and the sheet
            // holds at most eleven rows.
            rule(row.Id == i && i <= 10, "id", "offers are numbered 0 to 10");
            rule(IsPack(row.Packid), "packid", "no such pack");
            rule(row.Guaranteedcardid.Length == row.Guaranteedcardquantity.Length && row.Guaranteedcardid.All(id => Card(id) is { Isenableingame: true }), "guaranteedcardid", "no such card");
            rule(row is { Maxbuy: > 0, Duration: > 0, Showingcondition: not "" }, "maxbuy", "nobody can buy it");
        });
        NoFaults();
    }

    [Fact]
    public void Every_text_that_a_sheet_asks_for_is_written()
    {
        var texts = sheets.Get<LocalizationConfig>().dataArray.Select(row => row.Key).ToHashSet();
        // A null key means that the row needs no text and passes; any other key, even an empty
        // one, must be among the localization keys.
        void Written<TRow>(ConfigSheet<TRow> sheet, string column, Func<TRow, string?> key) =>
            Each(sheet, (row, _, rule) => rule(key(row) is not { } text || texts.Contains(text), column, $"LocalizationConfig.json has no {key(row)}"));

        Unique(sheets.Get<LocalizationConfig>(), "key", row => row.Key);
        Each(sheets.Get<LocalizationConfig>(), (row, _, rule) =>
        {
            // Reflection takes in each public property, so a new language column is checked
            // without a change here. Only an empty string fails; null and values that are not
            // strings pass.
            foreach (var language in typeof(LocalizationConfigData).GetProperties())
                rule(language.GetValue(row) is not "", language.Name, $"{row.Key} is missing");
        });
        // A hero skill needs its description even when it is not enabled as a card; other disabled
        // cards need none.
        Written(sheets.Get<CardConfig>(), "desckey", card => card.Isenableingame || card.TROOPTYPE == TroopType.HeroSkill ? card.Desckey : null);
        Written(sheets.Get<CardConfig>(), "id", card => card.Isenableingame ? $"CARD_RULE_{card.Id}" : null);
        Written(sheets.Get<CardConfig>(), "id", card => card.Isenableingame ? $"CARD_NAME_{card.Id}" : null);
        Written(sheets.Get<SkillConfig>(), "skillnamekey", row => row.Skillnamekey);
        Written(sheets.Get<SkillConfig>(), "skilldesckey", row => row.Skilldesckey);
        Written(sheets.Get<CardPackGeneralConfig>(), "namekey", row => row.Namekey);
        Written(sheets.Get<ArenaConfig>(), "namekey", row => row.Namekey);
        // Arena 1 needs no message; arena 2 needs PROMOTE_MESSAGE_2, and so on.
        Written(sheets.Get<ArenaConfig>(), "arena", row => row.Arena == 1 ? null : $"PROMOTE_MESSAGE_{row.Arena}");
        Written(sheets.Get<QuestConfig>(), "questtitlekey", row => row.Questtitlekey);
        Written(sheets.Get<QuestConfig>(), "questdeskey", row => row.Questdeskey);
        Written(sheets.Get<ShopGoldConfig>(), "itemnamekey", row => row.Itemnamekey);
        Written(sheets.Get<ShopGemConfig>(), "itemnamekey", row => row.Itemnamekey);
        // An empty label is turned into null, so it counts as no label and not as a missing key.
        Written(sheets.Get<ShopPackConfig>(), "label", row => row.Label == "" ? null : row.Label);
        Written(sheets.Get<GameTipConfig>(), "tips", row => row.Tips);
        NoFaults();
    }

    /// <summary>
    /// The order is the rule: entry i is the pack sold as ShopPackId.CardPack1 + i, so inserting or
    /// sorting entries breaks the shop test.
    /// </summary>
    private static readonly CardPackType[] SoldPacks =
    [
        CardPackType.GiantPack, CardPackType.MagicalPack, CardPackType.HeroPack,
        CardPackType.PlatinumPack, CardPackType.SuperMagicalPack, CardPackType.LegendaryDragonPack,
    ];
}
