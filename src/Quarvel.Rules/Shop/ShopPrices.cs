namespace Quarvel.Rules;

/// What things cost; in gems, where nothing else is said.
public sealed class ShopPrices(ConstantSearchValueHelper constants, ShopGoldConfigData[] goldPacks, ShopPackConfigData[] cardPacks)
{
    /// Null for what is not sold.
    public ShopGoldConfigData? GetGoldPack(ShopPackId id) => Array.Find(goldPacks, row => row.SHOPPACKID == id && row.Slot >= 0);
    public ShopPackConfigData? GetCardPack(ShopPackId id) => Array.Find(cardPacks, row => row.SHOPPACKID == id && row.Slot >= 0);

    public int GetGold(int quantity) => (int)Math.Ceiling(quantity * (decimal)constants.Goldtogemrate);
    public int GetKeys(int quantity) => quantity * constants.Gemcosttorefill1key;

    /// The keys that open a pack won in battle, and the gems for those that are missing.
    public int GetKeysToOpen(CardPackType pack) => constants.KeyRequireToOpenPack[(int)pack];
    public int GetMissingKeys(int quantity) => quantity * constants.GemCostToOpenBattlePackPerKey;

    /// For a wait that is not waited out.
    public int GetTime(float seconds) => (int)MathF.Ceiling(seconds / 60 * constants.Minutetogemcost);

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
