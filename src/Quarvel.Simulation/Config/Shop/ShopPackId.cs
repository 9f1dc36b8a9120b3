/*
 * Names gold, gem and card pack offers in one enum, which the three shop sheets share.
 */
namespace Quarvel.Simulation;

public enum ShopPackId
{
    GoldPack1,
    GoldPack2,
    GoldPack3,
    GemPack1,
    GemPack2,
    GemPack3,
    GemPack4,
    GemPack5,
    GemPack6,
    CardPack1,
    CardPack2,
    CardPack3,
    CardPack4,
    CardPack5,
    CardPack6,
}
