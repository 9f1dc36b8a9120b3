/*
 * Declares the shop's gold offers: a gold quantity, its price in gems and the ShopPackId that
 * names the offer.
 */
namespace Quarvel.Simulation;

public sealed class ShopGoldConfig : ConfigSheet<ShopGoldConfigData>;

public sealed class ShopGoldConfigData
{
    /// A negative slot hides the row.
    public int Slot { get; set; }
    public int Goldquantity { get; set; }
    public string Itemnamekey { get; set; } = "";
    public int Priceingem { get; set; }
    public ShopPackId SHOPPACKID { get; set; }
}
