namespace Quarvel.Rules;

/// What things cost; in gems, where nothing else is said.
public sealed class ShopPrices(ConstantSearchValueHelper constants, ShopGoldConfigData[] goldPacks, ShopPackConfigData[] cardPacks)
{
    private const int FreeNames = 2;

    /// What stands on the shelves, in their order.
    public ShopGoldConfigData[] GoldPacks { get; } = Array.FindAll(goldPacks, row => row.Slot >= 0);
    public ShopPackConfigData[] CardPacks { get; } = Array.FindAll(cardPacks, row => row.Slot >= 0);

    /// Null for what is not sold.
    public ShopGoldConfigData? GetGoldPack(ShopPackId id) => Array.Find(GoldPacks, row => row.SHOPPACKID == id);
    public ShopPackConfigData? GetCardPack(ShopPackId id) => Array.Find(CardPacks, row => row.SHOPPACKID == id);

    public int GetGold(int quantity) => (int)Math.Ceiling(quantity * (decimal)constants.Goldtogemrate);
    public int GetKeys(int quantity) => quantity * constants.Gemcosttorefill1key;

    /// The keys that open a pack won in battle, and the gems for those that are missing.
    public int GetKeysToOpen(CardPackType pack) => constants.KeyRequireToOpenPack[(int)pack];
    public int GetMissingKeys(int quantity) => quantity * constants.GemCostToOpenBattlePackPerKey;

    /// The first names cost nothing.
    public int GetName(int changesBefore) => changesBefore < FreeNames ? 0 : constants.Changenamecost;

    /// For a wait that is not waited out.
    public int GetTime(float seconds) => (int)MathF.Ceiling(seconds / 60 * constants.Minutetogemcost);

    /// The same for a pack, which costs no more than the keys that it would have taken.
    public int GetTime(CardPackType pack, float seconds) => Math.Min(GetTime(seconds), GetMissingKeys(GetKeysToOpen(pack)));

    /// The price grows with the refreshes of a day.
    public int GetDealRefresh(int refreshesToday)
    {
        var prices = constants.GemCostToRefreshDailyDeal;
        return prices[Math.Clamp(refreshesToday, 0, prices.Length - 1)];
    }

    /// Null for a number of spins that is not sold.
    public int? GetSpins(int quantity)
    {
        var offer = Array.IndexOf(constants.Luckyspinpaidturnamount, quantity);
        return offer < 0 ? null : constants.Luckyspinpaidcost[offer];
    }
}
