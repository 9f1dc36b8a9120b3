/*
 * Runs a tower on the state machine of a common troop. TowerFSMController supplies TowerStateSet,
 * which replaces four of the troop's states and inherits those for attack, hard control and
 * retreat. The engage and destroy states work as a pair: one claims the mana springs in range, the
 * other gives them up.
 */
namespace Quarvel.Simulation;

public class TowerFSMController(BaseGameEntity selfEntity, BattleSimulator battleSimulator)
    : CommonTroopFSMController(selfEntity, battleSimulator)
{
    protected override BaseStateMachineSet GetStateMachineSet() => new TowerStateSet(selfEntity, battleSimulator);

    /// <summary>
    /// Left empty so that TRetreat is not fired and the tower stays in the state it is in.
    /// </summary>
    public override void OnRetreat()
    {
    }
}

public class TowerStateSet(BaseGameEntity entity, BattleSimulator battleSimulator)
    : CommonTroopStateSet(entity, battleSimulator)
{
    public override GameEntityBaseState? CreateDeployState() => new TowerDeployState(battleSimulator, seflEntity);
    public override GameEntityBaseState? CreateEngageState() => new TowerEngageState(battleSimulator, seflEntity);
    public override GameEntityBaseState? CreateApproachingEnemyState() => new CastleChaseEnemyState(battleSimulator, seflEntity);
    public override GameEntityBaseState? CreateDeadState() => new TowerDestroyState(battleSimulator, seflEntity);
}

public class TowerDeployState(BattleSimulator battleSimulator, BaseGameEntity entity)
    : TroopDeployState(battleSimulator, entity)
{
    private const float TutorialDeployTime = 1;

    /// <summary>
    /// Leaves out the additionDeployDuration that a troop adds: a configured 5 seconds stays 5, or
    /// becomes 1 in the tutorial.
    /// </summary>
    public override float GetDeployTime() =>
        _battleSimulator.ConfigManager.IsDoingTutorial() ? TutorialDeployTime : entity.EntityStat.configData.Deploytime;
}

/// Claims the mana springs around it once, when the building is complete.
public class TowerEngageState(BattleSimulator battleSimulator, BaseGameEntity entity)
    : TroopEngageState(battleSimulator, entity)
{
    /// <summary>
    /// True while the claim is still to be made. The controller keeps the state object, so the flag
    /// outlasts later returns from chasing or attacking.
    /// </summary>
    private bool deployComplete = true;

    public override void OnEnter()
    {
        if (!deployComplete)
            return;
        deployComplete = false;
        foreach (var spring in _battleSimulator.GetManaSpringInRange(entity))
            spring.OnEnterTerritory(entity);
    }
}

public class TowerDestroyState(BattleSimulator battleSimulator, BaseGameEntity entity)
    : GameEntityBaseState(battleSimulator, entity)
{
    public override void OnEnter()
    {
        foreach (var spring in _battleSimulator.GetManaSpringInRange(entity))
            spring.OnExitTerritory(entity);
    }
}
