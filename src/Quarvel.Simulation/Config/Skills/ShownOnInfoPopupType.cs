/*
 * Marks how a skill value is shown; CopyAndShow also makes InterpolateSkillValue prefer the card's
 * own stats.
 */
namespace Quarvel.Simulation;

public enum ShownOnInfoPopupType
{
    Show,
    CopyAndShow,
    DontShow,
}
