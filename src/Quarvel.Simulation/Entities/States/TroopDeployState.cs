/*
 * Spreads the growth of hit points over the frames until finishSpawnFrame, then reports completion
 * and moves to engage. OnEnter works out the schedule and OnUpdate follows it, except for summoned
 * units, which finish in their first update.
 */
namespace Quarvel.Simulation;

/// Hit points grow from a sliver to full while the unit arrives.
public class TroopDeployState(BattleSimulator battleSimulator, BaseGameEntity entity)
    : GameEntityBaseState(battleSimulator, entity)
{
    private float _hpStep;
    private int framePass;
    private int totalSpawnFrames;

    public virtual float GetDeployTime() => entity.EntityStat.configData.Deploytime + ConstantVariables.additionDeployDuration;

    public override void OnEnter()
    {
        entity.OnDeploy();
        framePass = 0;
        entity.TimeRemain = GetDeployTime();
        var maxHp = entity.EntityStat.hp.originalValue;
        entity.SetHp(2 * BattleConfigs.minHpPercent * maxHp);
        // Counted from startDeployFrame, not from the moment of entry, so a late entry does not
        // postpone the end.
        entity.finishSpawnFrame = entity.startDeployFrame + (int)(GetDeployTime() * BattleConfigs.SERVER_FPS);
        // Start at 100, finish at 130 and entry at 103 leave 27 steps, so 270 hit points grow by
        // 10 a frame. The minimum of 1 prevents a division by zero.
        totalSpawnFrames = Math.Max(entity.finishSpawnFrame - _battleSimulator.FrameCount, 1);
        _hpStep = maxHp / totalSpawnFrames;
    }

    public override void OnUpdate(float dt)
    {
        if (entity.isSummoned)
        {
            entity.AddHp(entity.EntityStat.hp.originalValue);
            FinishDeploy();
            return;
        }
        if (totalSpawnFrames > 0)
        {
            entity.AddHp(_hpStep);
            totalSpawnFrames--;
        }
        // Holds back the first update, even when the finishing frame has already passed.
        if (framePass > 0 && _battleSimulator.FrameCount >= entity.finishSpawnFrame)
            FinishDeploy();
        framePass++;
    }

    private void FinishDeploy()
    {
        entity.OnDeployComplete();
        entity.ChangeStateToEngage();
    }
}
