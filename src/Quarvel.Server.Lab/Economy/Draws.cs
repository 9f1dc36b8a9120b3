using System.Globalization;
using Quarvel.Rules;
using Quarvel.Simulation;

namespace Quarvel.Server.Lab.Economy;

/// What packs and daily deals hold on average, as players of each arena draw them.
internal static class Draws
{
    private static readonly CardPackType[] Packs = [CardPackType.SilverPack, CardPackType.GoldenPack, CardPackType.MagicalPack, CardPackType.GiantPack, CardPackType.HeroPack, CardPackType.LegendaryPack];
    private static readonly Rarity[] Rarities = [Rarity.Common, Rarity.Rare, Rarity.Epic, Rarity.Hero, Rarity.Legendary];

    public static int Print(int count)
    {
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        var (rules, config) = (Account.Data.Rules, Account.Data.Config);
        Console.WriteLine($"| arena | pack | gold | {string.Join(" | ", Rarities)} |\n|---|---|---|{string.Concat(Rarities.Select(_ => "---|"))}");
        for (var arena = 1; arena <= 10; arena += 3)
            foreach (var pack in Packs)
            {
                var drawn = Enumerable.Range(0, count).SelectMany(_ => rules.Packs.CreateCardPack(pack, arena).cardDatas).Select(item => item.Reward).ToList();
                var copies = drawn.Where(item => item.Type == RewardType.Card).ToLookup(item => config.GetCardConfigData(item.Id)!.RARITY, item => item.Quantity);
                Console.WriteLine($"| {arena} | {pack} | {drawn.Where(item => item.Type == RewardType.Gold).Sum(item => item.Quantity) / count} | {string.Join(" | ", Rarities.Select(rarity => $"{copies[rarity].Sum() / (double)count:0.00}"))} |");
            }

        Console.WriteLine("\n| arena | slot | deals |\n|---|---|---|");
        for (var arena = 1; arena <= 10; arena += 3)
            foreach (var slot in Enumerable.Range(0, count).SelectMany(_ => rules.Deals.GetDailyDealArray(false, arena)).GroupBy(deal => deal.slotId))
                Console.WriteLine($"| {arena} | {slot.Key} | {string.Join(", ", slot.CountBy(Kind).OrderByDescending(kind => kind.Value).Select(kind => $"{kind.Key} {kind.Value * 100.0 / count:0.0} %"))} |");
        return 0;

        string Kind(DailyDealData deal) => deal.dealType switch
        {
            DailyDealItemType.Card => $"{config.GetCardConfigData(deal.contentId)!.RARITY} card",
            DailyDealItemType.CardPack => $"{(CardPackType)deal.contentId}",
            _ => $"{deal.dealType}",
        };
    }
}
