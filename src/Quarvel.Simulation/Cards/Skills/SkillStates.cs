/*
 * Gives skills a life of three states: deploy, engage and dead. SkillDeployState waits for
 * finishSpawnFrame and moves on to engage, where SkillEngageState acts on entry.
 * Skill2FSMController and Skill2StateSet swap only the engage state, for one that acts in every
 * update. BaseSkillEntity and Skill2Entity choose the controller in CreateStateMachine.
 */
namespace Quarvel.Simulation;

/// Skills obey no orders and feel no stun.
public class SkillFSMController(BaseGameEntity selfEntity, BattleSimulator battleSimulator)
    : CommonTroopFSMController(selfEntity, battleSimulator)
{
    protected override BaseStateMachineSet GetStateMachineSet() => new SkillStateSet(selfEntity, battleSimulator);

    /// <summary>
    /// Empty, so a retreat order does not reach the common troop behaviour of the base class; the
    /// two overrides below work the same way.
    /// </summary>
    public override void OnRetreat()
    {
    }

    public override void OnCancelRetreat()
    {
    }

    public override void OnTakeHardCc()
    {
    }
}

public class SkillStateSet(BaseGameEntity entity, BattleSimulator battleSimulator) : BaseStateMachineSet(entity, battleSimulator)
{
    public override GameEntityBaseState? CreateDeployState() => new SkillDeployState(battleSimulator, seflEntity);
    public override GameEntityBaseState? CreateEngageState() => new SkillEngageState(battleSimulator, seflEntity);
    public override GameEntityBaseState? CreateDeadState() => new TroopDeathState(battleSimulator, seflEntity);
}

public class SkillDeployState(BattleSimulator battleSimulator, BaseGameEntity entity) : GameEntityBaseState(battleSimulator, entity)
{
    /// <summary>
    /// Cuts to whole frames: 0.55 seconds at 30 frames a second would be 16.5, so 16. The entity's
    /// startDeployFrame must be set before this state is entered.
    /// </summary>
    public override void OnEnter() =>
        entity.finishSpawnFrame = entity.startDeployFrame + (int)(entity.GetTotalDeployTime() * BattleConfigs.SERVER_FPS);

    public override void OnUpdate(float dt)
    {
        if (_battleSimulator.FrameCount >= entity.finishSpawnFrame)
            entity.ChangeStateToEngage();
    }
}

/// Acts once.
public class SkillEngageState(BattleSimulator battleSimulator, BaseGameEntity entity) : GameEntityBaseState(battleSimulator, entity)
{
    public override void OnEnter()
    {
        entity.OnTriggerEngage();
        entity.Attack();
    }
}

public class Skill2FSMController(BaseGameEntity selfEntity, BattleSimulator battleSimulator) : SkillFSMController(selfEntity, battleSimulator)
{
    protected override BaseStateMachineSet GetStateMachineSet() => new Skill2StateSet(selfEntity, battleSimulator);
}

public class Skill2StateSet(BaseGameEntity entity, BattleSimulator battleSimulator) : SkillStateSet(entity, battleSimulator)
{
    public override GameEntityBaseState? CreateEngageState() => new Skill2EngageState(battleSimulator, seflEntity);
}

/// Acts in every frame until its time is over.
public class Skill2EngageState(BattleSimulator battleSimulator, BaseGameEntity entity) : GameEntityBaseState(battleSimulator, entity)
{
    /// <summary>
    /// Starts the timer that removes the skill. OnUpdate has no end condition of its own, so
    /// without this call the healing would not stop when the duration is over.
    /// </summary>
    public override void OnEnter() => entity.LateCustomAttackBehavior();

    public override void OnUpdate(float dt) => entity.CustomAttackBehavior();
}
