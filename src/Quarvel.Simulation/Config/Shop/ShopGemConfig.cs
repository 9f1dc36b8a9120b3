/*
 * Declares the shop's gem offers: a gem quantity with its default price, a store key and the
 * ShopPackId that names the offer.
 */
namespace Quarvel.Simulation;

public sealed class ShopGemConfig : ConfigSheet<ShopGemConfigData>;

public sealed class ShopGemConfigData
{
    /// A negative slot hides the row.
    public int Slot { get; set; }
    public int Gemquantity { get; set; }
    public string Itemnamekey { get; set; } = "";
    public float Defaultpriceus { get; set; }
    public string Storekey { get; set; } = "";
    public ShopPackId SHOPPACKID { get; set; }
}
