/*
 * Defines how a castle behaves in each state, on top of the tower controller and the common troop
 * states. CastleStateSet swaps in the castle's own states, and BaseGameEntity.Init enters the
 * first, Deploy. That one fills the hit points, waits, reports completion and moves on to Engage.
 * The attack state then asks the castle whether its hero is present.
 */
namespace Quarvel.Simulation;

public class CastleFSMController(BaseGameEntity selfEntity, BattleSimulator battleSimulator)
    : TowerFSMController(selfEntity, battleSimulator)
{
    protected override BaseStateMachineSet GetStateMachineSet() => new CastleStateSet(selfEntity, battleSimulator);
}

public class CastleStateSet(BaseGameEntity entity, BattleSimulator battleSimulator)
    : CommonTroopStateSet(entity, battleSimulator)
{
    public override GameEntityBaseState? CreateDeployState() => new CastleDeployState(battleSimulator, seflEntity);
    public override GameEntityBaseState? CreateEngageState() => new TowerEngageState(battleSimulator, seflEntity);
    public override GameEntityBaseState? CreateApproachingEnemyState() => new CastleChaseEnemyState(battleSimulator, seflEntity);
    public override GameEntityBaseState? CreateAttackState() => new CastleAttackState(battleSimulator, seflEntity);
    public override GameEntityBaseState? CreateRetreatState() => new CastleRetreatState(battleSimulator, seflEntity);
}

public class CastleDeployState(BattleSimulator battleSimulator, BaseGameEntity entity)
    : GameEntityBaseState(battleSimulator, entity)
{
    private const float DeployTime = 0.3f;

    /// <summary>
    /// Entering the state restores full hit points and starts the countdown in TimeRemain.
    /// </summary>
    public override void OnEnter()
    {
        entity.SetHp(entity.EntityStat.hp.originalValue);
        entity.TimeRemain = DeployTime;
    }

    public override void OnUpdate(float dt)
    {
        entity.TimeRemain -= dt;
        if (entity.TimeRemain > 0)
            return;
        // Comes before the change of state, so the hero is in place and the events are subscribed
        // when Engage begins.
        entity.OnDeployComplete();
        entity.ChangeStateToEngage();
    }
}

public class CastleChaseEnemyState(BattleSimulator battleSimulator, BaseGameEntity entity)
    : TroopChaseEnemyState(battleSimulator, entity)
{
    /// <summary>
    /// Left empty to suppress what a troop does on starting a chase.
    /// </summary>
    public override void OnEnter()
    {
    }
}

/// Nobody shoots while the hero is away.
public class CastleAttackState(BattleSimulator battleSimulator, BaseGameEntity entity)
    : TroopAttackState(battleSimulator, entity)
{
    public override void Attack(float dt)
    {
        // The cast demands a CastleEntity, so this state cannot serve other buildings.
        if (((CastleEntity)entity).isHeroStandOnCastle)
            base.Attack(dt);
    }
}

/// <summary>
/// Overrides nothing, so retreating adds no castle behaviour.
/// </summary>
public class CastleRetreatState(BattleSimulator battleSimulator, BaseGameEntity entity)
    : GameEntityBaseState(battleSimulator, entity);
