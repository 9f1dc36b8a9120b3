/*
 * Declares the sheet of card packs; a row ties a numeric pack id to its CardPackType and holds the
 * values for opening it.
 */
namespace Quarvel.Simulation;

public sealed class CardPackGeneralConfig : ConfigSheet<CardPackGeneralConfigData>;

public sealed class CardPackGeneralConfigData
{
    public int Packid { get; set; }
    public CardPackType CARDPACKTYPE { get; set; }
    public string Namekey { get; set; } = "";
    public int Timetoopeninsec { get; set; }
    public int Keytoopen { get; set; }
}
