/*
 * Replaces the common approach state with one that can open with a dash. Hero3FSMController
 * supplies Hero3StateSet, which creates Hero3ChaseState. OnEnter chooses once between dash and
 * walk; OnUpdate looks the enemy up anew in each frame and goes on with that choice, or drops the
 * target and returns to engage. The phase of the dash is shared with Hero3Entity through
 * cancelDash and dashState.
 */
using System.Numerics;

namespace Quarvel.Simulation;

public class Hero3FSMController(BaseGameEntity selfEntity, BattleSimulator battleSimulator)
    : CommonTroopFSMController(selfEntity, battleSimulator)
{
    protected override BaseStateMachineSet GetStateMachineSet() => new Hero3StateSet(selfEntity, battleSimulator);
}

public class Hero3StateSet(BaseGameEntity entity, BattleSimulator battleSimulator)
    : CommonTroopStateSet(entity, battleSimulator)
{
    public override GameEntityBaseState? CreateApproachingEnemyState() => new Hero3ChaseState(battleSimulator, (Hero3Entity)seflEntity);
}

/// Four frames of run-up, two frames out of sight, then the blow; or a plain walk when the distance is not right.
public class Hero3ChaseState(BattleSimulator battleSimulator, Hero3Entity hero) : GameEntityBaseState(battleSimulator, hero)
{
    private const int Row = 603;

    private readonly float minDashRange = battleSimulator.ConfigManager.GetSkillSpellValue(Row, SkillValueType.MinDashRange, 1);
    private readonly float maxDashRange = battleSimulator.ConfigManager.GetSkillSpellValue(Row, SkillValueType.MaxDashRange, 1);
    private int delayBeforeDashFrame;
    private int dashFrames;
    private bool _isTargetAvailableToDash;
    private BaseGameEntity? enemy;

    public static int GetDashChargeFrames() => 4;

    public static int GetDashFrames() => 2;

    /// <summary>
    /// The enemy's radius moves both limits outward, and both ends count as inside. With ranges 2
    /// and 5 and a radius of 1 the band runs from 3 to 6, so a distance of 4 passes as 9 &lt;= 16
    /// &lt;= 36.
    /// </summary>
    public bool CheckEnemyDistance(Vector2 position, float radius)
    {
        var squaredDistance = Vector2.DistanceSquared(hero.Position, position);
        var (nearest, furthest) = (minDashRange + radius, maxDashRange + radius);
        return squaredDistance >= nearest * nearest && squaredDistance <= furthest * furthest;
    }

    public bool IsTargetAvailable() => enemy is not null && enemy.IsAlive() && hero.IsInViewRange(enemy) && hero.CanAttack(enemy);

    public override void OnEnter()
    {
        enemy = _battleSimulator.GetEntity(hero.EnemyTargetuid);
        if (enemy is null)
        {
            GiveUp();
            return;
        }
        hero.ResetDash();
        // Decided only here: an enemy who leaves the band during the run-up is still struck, and
        // one who enters it during a walk starts no dash.
        _isTargetAvailableToDash = CheckEnemyDistance(enemy.ActivePosition(hero.Position), enemy.GetCollisionRange());
        if (!_isTargetAvailableToDash)
            return;
        delayBeforeDashFrame = GetDashChargeFrames();
        dashFrames = GetDashFrames();
        hero.StartChargeDash();
    }

    public override void OnUpdate(float dt)
    {
        enemy = _battleSimulator.GetEntity(hero.EnemyTargetuid);
        if (!IsTargetAvailable())
            GiveUp();
        else if (_isTargetAvailableToDash && !hero.cancelDash)
            Dash();
        else
            Walk(dt);
    }

    /// <summary>
    /// Runs after a plain walk too, so FinishDash must bear a call with no dash under way.
    /// </summary>
    public override void OnExit() => hero.FinishDash();

    private void GiveUp()
    {
        hero.EnemyTargetuid = 0;
        hero.ChangeStateToEngage();
    }

    private void Dash()
    {
        // Counts updates, not seconds: updates 1 to 4 use up the charge, 5 and 6 the dash frames,
        // and the blow falls on the 7th.
        if (delayBeforeDashFrame > 0)
        {
            delayBeforeDashFrame--;
            return;
        }
        if (hero.dashState != Hero3DashStateEnum.DashingState)
            hero.StartDash();
        if (dashFrames > 0)
        {
            dashFrames--;
            return;
        }
        var aim = enemy!.ActivePosition(hero.Position);
        var back = GameVector.GetNormalizedDirectionVector(aim, hero.Position);
        // The vector back points from the enemy to the hero, so he lands on the side he came from,
        // at his attack range from the aim point.
        hero.Position = Field.Clamp(aim + back * hero.EntityStat.configData.Attackrange);
        enemy.OnTakenDamage(new DamageData(hero.EntityId, 2 * hero.EntityStat.GetDamageValue(enemy.TroopType), 0));
        hero.FinishDash();
    }

    private void Walk(float dt)
    {
        hero.WalkOn();
        _battleSimulator.gameMovement.MoveTowardTarget(hero.Position, hero, dt);
        if (!hero.IsInAttackRange(enemy!, false))
            return;
        hero.EntityStat.moveData.preferredMoveVector = Vector2.Zero;
        hero.ChangeStateToAttack();
    }
}
