/*
 * Names the kinds of card pack; numbering follows the order, so an insertion shifts the values
 * after it.
 */
namespace Quarvel.Simulation;

public enum CardPackType
{
    LeatherPack,
    SilverPack,
    GoldenPack,
    MagicalPack,
    GiantPack,
    HeroPack,
    LegendaryPack,
    ChampionPack,
    DualSilverPack,
    DualGoldenPack,
    DualMagicalPack,
    PumpkinPack,
    PlatinumPack,
    SuperMagicalPack,
    LegendaryDragonPack,
}
