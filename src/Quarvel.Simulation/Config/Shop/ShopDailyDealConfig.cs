namespace Quarvel.Simulation;

public sealed class ShopDailyDealConfig : ConfigSheet<ShopDailyDealConfigData>;

/// The choices of a daily-deal slot: three lists, one entry a choice.
public sealed class ShopDailyDealConfigData
{
    public int Slot { get; set; }
    public string[] Offertype { get; set; } = [];
    public int[] Chanceweight { get; set; } = [];
    public int[] Minarena { get; set; } = [];
}
