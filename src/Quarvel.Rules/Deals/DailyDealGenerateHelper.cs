namespace Quarvel.Rules;

/// Draws a player's daily deals.
public sealed class DailyDealGenerateHelper(BaseServerConfigManager configManager, Func<IRandomService>? newRandom = null)
{
    private const int SlotCount = 3;

    /// The first arena has a single rare card, which two slots mostly want: the last of them draws until something else comes.
    private const int maxRecursiveLevel = 100;

    private const int AnyArena = int.MaxValue;
    private const int DaysAway = 7;

    private readonly Func<IRandomService> newRandom = newRandom ?? (() => new CustomRandomService());
    private readonly Dictionary<string, DailyDealItemConfigData> idToDealItemConfigDatas =
        configManager.GetDealItemConfigDatas().ToDictionary(item => item.Offertype);
    private readonly Dictionary<int, ShopDailyDealConfigData> slotIdToConfigDatas =
        configManager.GetShopDailyDealConfigDatas().ToDictionary(slot => slot.Slot);

    /// The first deal is a gift in an account's first days, and to whoever comes back after a week.
    public bool IsFreeDay(DateTime created, DateTime lastSeen, DateTime now) =>
        (now.Date - created.Date).Days < configManager.constantSearchValueHelper.Numoffreefirstdealday
        || (now.Date - lastSeen.Date).Days >= DaysAway;

    public DailyDealData[] GetDailyDealArray(bool isFreeDay, int userArena_countFrom1)
    {
        var deals = new List<DailyDealData>();
        for (var slot = 1; slot <= SlotCount; slot++)
        {
            var deal = GenerateDealDataForSlot(slot, isFreeDay, userArena_countFrom1);
            for (var tries = 0; tries < maxRecursiveLevel && deals.Contains(deal); tries++)
                deal = GenerateDealDataForSlot(slot, isFreeDay, userArena_countFrom1);
            deals.Add(deal);
        }
        return [.. deals];
    }

    /// Whether a film may bring the same once more: gifts, and cards that are no treasure. A second legendary would be worth weeks of gold.
    public bool MayDouble(DailyDealData deal) => deal.dealType switch
    {
        DailyDealItemType.CardPack => false,
        DailyDealItemType.Card when configManager.GetCardConfigData(deal.contentId)?.RARITY is Rarity.Common or Rarity.Rare or Rarity.Epic => true,
        _ => deal.priceInGold == 0,
    };

    private DailyDealData GenerateDealDataForSlot(int slot, bool isFreeDay, int arena)
    {
        var choices = slotIdToConfigDatas[slot];
        var isFree = slot == 1 && isFreeDay;
        // Without a free day the first slot always holds its plainest offer.
        var open = slot == 1 && !isFreeDay
            ? [0]
            : Enumerable.Range(0, choices.Offertype.Length).Where(choice => choices.Minarena[choice] <= arena).ToArray();
        var drawn = newRandom().GetRandomIndex([.. open.Select(choice => choices.Chanceweight[choice])]);
        var item = idToDealItemConfigDatas[choices.Offertype[open[drawn]]];

        var type = GetItemType(item.Offertype);
        var quantity = item.Quantities[newRandom().GetInt(0, item.Quantities.Length)];
        return new()
        {
            slotId = slot,
            dealType = type,
            quantity = quantity,
            priceInGold = isFree ? 0 : quantity * item.Goldpriceperunit,
            contentId = type switch
            {
                DailyDealItemType.Card => GetTroopId(item.Offertype, arena),
                DailyDealItemType.CardPack => (int)GetCardPackType(item.Offertype),
                _ => 0,
            },
        };
    }

    private int GetTroopId(string rarityName, int arena)
    {
        var rarity = Enum.Parse<Rarity>(rarityName);
        var cards = configManager.GetTroopsList(arena, rarity);
        if (cards.Count == 0)
            cards = configManager.GetTroopsList(AnyArena, rarity);
        return cards[newRandom().GetInt(0, cards.Count)].Id;
    }

    private static CardPackType GetCardPackType(string packName) =>
        Enum.TryParse<CardPackType>(packName, out var type) ? type : CardPackType.LeatherPack;

    private static DailyDealItemType GetItemType(string offerType) => offerType switch
    {
        "Gold" => DailyDealItemType.Gold,
        "Gem" => DailyDealItemType.Gem,
        _ when offerType.Contains("Pack") => DailyDealItemType.CardPack,
        _ => DailyDealItemType.Card,
    };
}
