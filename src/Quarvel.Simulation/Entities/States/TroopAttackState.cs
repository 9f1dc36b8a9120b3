/*
 * Strikes again and again while the target can be reached, and otherwise returns to engage. Two
 * timers steer it: DelayAttack spaces the attacks, and atkTimeTrackingValue tells whether a blow
 * is still running.
 */
namespace Quarvel.Simulation;

public class TroopAttackState(BattleSimulator battleSimulator, BaseGameEntity entity)
    : GameEntityBaseState(battleSimulator, entity)
{
    /// <summary>
    /// Without art data the blow takes no time, so losing the target ends the state at once.
    /// </summary>
    private readonly float attackDuration = entity.EntityStat.artConfigData?.Attackduration ?? 0;
    private float atkTimeTrackingValue;

    public override void OnEnter()
    {
        entity.OnTriggerAttackState();
        entity.StartAttackFrame = 0;
    }

    public override void OnUpdate(float dt) => Attack(dt);

    /// <summary>
    /// Runs on each way out, hard control and death included, so the lock does not outlive the
    /// attack.
    /// </summary>
    public override void OnExit() => entity.isLockingTarget = false;

    public virtual void Attack(float dt)
    {
        if (atkTimeTrackingValue > 0)
            atkTimeTrackingValue -= dt;

        if (HasTargetInReach())
        {
            // Still waiting, but the state is kept. At -0.02 with a delay of 1, the next wait
            // becomes 0.98.
            if (entity.DelayAttack > 0)
                return;
            // Added, not set: what the last attack came too late shortens the wait for the next.
            entity.DelayAttack += entity.EntityStat.delayAttackDuration.GetCurrentValue();
            atkTimeTrackingValue = attackDuration;
            entity.isLockingTarget = true;
            entity.Attack();
            return;
        }

        // The blow that has begun is finished first.
        if (atkTimeTrackingValue > 0)
            return;
        // Clears the negative remainder, because this object is used again at the next entry.
        atkTimeTrackingValue = 0;
        entity.ChangeStateToEngage();
    }

    private bool HasTargetInReach() =>
        _battleSimulator.GetEntity(entity.EnemyTargetuid) is { } target
        && target.IsAlive()
        && target.IsTargetable(false)
        && entity.IsInAttackRange(target, true);
}
