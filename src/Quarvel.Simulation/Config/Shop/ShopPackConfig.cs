/*
 * Declares the shop's card pack offers, which tie a CardPackType to a price in gems, a ShopPackId
 * and a label.
 */
namespace Quarvel.Simulation;

public sealed class ShopPackConfig : ConfigSheet<ShopPackConfigData>;

public sealed class ShopPackConfigData
{
    /// A negative slot hides the row.
    public int Slot { get; set; }
    public CardPackType CARDPACKTYPE { get; set; }
    public int Priceingem { get; set; }
    public ShopPackId SHOPPACKID { get; set; }
    public string Label { get; set; } = "";
}
