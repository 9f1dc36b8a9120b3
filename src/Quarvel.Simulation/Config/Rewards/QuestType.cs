/*
 * Names the classes of quest that a quest row carries in QUESTTYPE.
 */
namespace Quarvel.Simulation;

public enum QuestType
{
    ShortTerm,
    LongTerm,
    ShortTermOneTime,
    EventQuest,
}
