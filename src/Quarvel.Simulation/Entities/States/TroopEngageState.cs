/*
 * Each tick a living unit looks for a nearer target, then hands over to the attack, chases, or
 * walks on. The target lives in the entity as an id and is looked up anew each time, so one that
 * is gone is noticed here.
 */
using System.Numerics;

namespace Quarvel.Simulation;

/// Looks for an enemy and walks on while there is none.
public class TroopEngageState(BattleSimulator battleSimulator, BaseGameEntity entity)
    : GameEntityBaseState(battleSimulator, entity)
{
    public override void OnEnter() => entity.OnTriggerEngage();

    public override void OnUpdate(float dt)
    {
        if (!entity.IsAlive())
            return;
        if (entity.HasEnemyInViewRange())
        {
            var nearest = entity.PickNearestEnemyInRange(
                entity.ActivePositionInCirSystem(Vector2.Zero), entity.GetViewRange(), false);
            // Without a find the old id stays, so a unit keeps after a target that has left its
            // view while CanAttack still accepts it.
            if (nearest is not null)
                entity.EnemyTargetuid = nearest.EntityId;
        }

        var target = _battleSimulator.GetEntity(entity.EnemyTargetuid);
        if (entity.CanAttack(target))
        {
            // A unit whose speed is zero and whose target is out of reach stands still but keeps
            // the target.
            if (entity.IsInAttackRange(target!, false))
                entity.ChangeStateToAttack();
            else if (entity.EntityStat.MoveSpeed > 0)
                entity.OnChaseEnemy();
            return;
        }
        entity.EnemyTargetuid = 0;
        _battleSimulator.gameMovement.MoveWithNoTarget(entity.Position, entity, dt, entity.TeamId);
    }
}
