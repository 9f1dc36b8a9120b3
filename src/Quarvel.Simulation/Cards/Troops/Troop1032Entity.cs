/*
 * Schedules the summon of one other card when it dies, to appear at its position after DeployTime.
 * spawnFlag is set with the first request, so a repeated OnDead asks for no second one.
 */
namespace Quarvel.Simulation;

/// Rises again, in a smaller shape, a while after it fell.
public class Troop1032Entity : Troop1000Entity
{
    private bool spawnFlag;

    public override void OnDead()
    {
        if (!spawnFlag)
            SpawnNewPumkin();
        base.OnDead();
    }

    private void SpawnNewPumkin()
    {
        spawnFlag = true;
        var childCardId = (int)SkillValue(SkillValueType.CardID, cardLevel);
        // Never below 1: level 3 with an offset of 5 gives 1.
        var childLevel = Math.Max(1, cardLevel - (int)SkillValue(SkillValueType.LevelOffset, cardLevel));
        _battleSimulator.AddCallback(this, SkillValue(SkillValueType.DeployTime, cardLevel), _ =>
            new SpawnEntityBlock().SpawnSummon(_battleSimulator, childCardId, childLevel, 1, TeamId, Position, true));
    }
}
