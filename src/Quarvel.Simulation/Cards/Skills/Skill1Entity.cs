/*
 * Lets foxes out one at a time on a timer of its own. Init loads count, pause and card, and Update
 * counts the pause down through SpawnInTurn while the skill is alive, deployment included. The act
 * itself does nothing, so CustomAttackBehavior and OnDealdam are empty.
 */
namespace Quarvel.Simulation;

/// One fox after another leaps out of the den.
public class Skill1Entity : BaseSkillEntity
{
    private readonly SpawnEntityBlock spawnEntityBlock = new();
    private int skillLevel;
    private int levelOffset;
    private int childCardID;
    private int totalSpawnCount;
    private int currentFoxSpawned;
    private float spawnDelayTime;
    private float spawDelay;

    public override void Init(BattleSimulator simulator)
    {
        base.Init(simulator);
        skillLevel = GetHeroLevel();
        childCardID = (int)OwnValue(SkillValueType.CardID);
        totalSpawnCount = (int)OwnValue(SkillValueType.Count);
        levelOffset = (int)SkillValue(SkillValueType.LevelOffset);
        // Starting at the full pause holds back the first fox too: with 3 foxes and a pause of 0.5
        // they come at about 0.5, 1 and 1.5 seconds.
        spawDelay = spawnDelayTime = OwnValue(SkillValueType.CooldownTime);
    }

    public override int GetSkillLevel() => skillLevel;
    public override float GetSelfDestructionDelay() => OwnValue(SkillValueType.LifeTime);
    public override float GetViewRange() => OwnValue(SkillValueType.Radius);

    public override void Update(float dt)
    {
        if (IsAlive())
            SpawnInTurn(dt);
        base.Update(dt);
    }

    private void SpawnInTurn(float dt)
    {
        spawDelay -= dt;
        if (spawDelay > 0 || currentFoxSpawned >= totalSpawnCount)
            return;
        spawDelay = spawnDelayTime;
        currentFoxSpawned++;
        // The level does not fall below 1: skill level 3 with an offset of 5 gives 1, not -2.
        spawnEntityBlock.SpawnSummon(_battleSimulator, childCardID, Math.Max(1, skillLevel - levelOffset), 1, TeamId, Position, true);
    }

    public override void CustomAttackBehavior()
    {
    }

    public override void OnDealdam(float elapsedTimeFromStartOfFrame, int targetUid)
    {
    }
}
