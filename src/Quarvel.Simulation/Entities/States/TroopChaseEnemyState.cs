/*
 * Brings a unit to an enemy, then hands over to attack, or to engage when no valid target is left.
 * EnemyTargetuid carries the choice into the attack state.
 */
using System.Numerics;

namespace Quarvel.Simulation;

public class TroopChaseEnemyState(BattleSimulator battleSimulator, BaseGameEntity entity)
    : GameEntityBaseState(battleSimulator, entity)
{
    /// <summary>
    /// Moves in the frame of entry instead of losing one. SetState has already switched to this
    /// state, so Chase may change it again from here.
    /// </summary>
    public override void OnEnter()
    {
        if (IsWorthChasing(_battleSimulator.GetEntity(entity.EnemyTargetuid)))
            Chase(BattleConfigs.FRAME_DELTATIME);
    }

    public override void OnUpdate(float dt) => Chase(dt);

    private void Chase(float dt)
    {
        var nearest = entity.PickNearestEnemyInRange(
            entity.ActivePositionInCirSystem(Vector2.Zero), entity.GetViewRange(), false);
        // A nearer enemy takes over at once; with none in view, the earlier target is still
        // followed while it is valid.
        if (nearest is not null)
            entity.EnemyTargetuid = nearest.EntityId;

        var target = _battleSimulator.GetEntity(entity.EnemyTargetuid);
        if (!IsWorthChasing(target))
        {
            entity.EnemyTargetuid = 0;
            entity.ChangeStateToEngage();
            return;
        }
        // A unit without speed stays put but can still attack what comes into range.
        if (entity.EntityStat.MoveSpeed > 0)
            _battleSimulator.gameMovement.MoveTowardTarget(entity.Position, entity, dt);
        if (!entity.IsInAttackRange(target!, false))
            return;
        // Cleared so that the chase's last direction does not carry over into the attack.
        entity.EntityStat.moveData.preferredMoveVector = Vector2.Zero;
        entity.ChangeStateToAttack();
    }

    private static bool IsWorthChasing(BaseGameEntity? target) =>
        target is not null && target.IsAlive() && target.IsTargetable(false);
}
