namespace Quarvel.Simulation;

public sealed class DailyDealItemConfig : ConfigSheet<DailyDealItemConfigData>;

public sealed class DailyDealItemConfigData
{
    public int Index { get; set; }
    /// Gold, Gem, a pack's name or a rarity.
    public string Offertype { get; set; } = "";
    public int[] Quantities { get; set; } = [];
    public int Goldpriceperunit { get; set; }
}
