/*
 * Names what a quest pays. LeatherPack to LegendaryPack have the same numbers, 0 to 6, as in
 * CardPackType; from 7 on the two enums differ.
 */
namespace Quarvel.Simulation;

public enum QuestRewardType
{
    LeatherPack,
    SilverPack,
    GoldenPack,
    MagicalPack,
    GiantPack,
    HeroPack,
    LegendaryPack,
    Gold,
    Gem,
    Key,
    PickRandom,
}
