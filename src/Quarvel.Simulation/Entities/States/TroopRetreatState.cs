/*
 * Walks a unit home each tick and reports the retreat once it is near enough to its own castle.
 * The report pays mana and marks the unit for removal, so it must come only once.
 */
using System.Numerics;

namespace Quarvel.Simulation;

/// Walks home; the castle takes it in.
public class TroopRetreatState(BattleSimulator battleSimulator, BaseGameEntity entity)
    : GameEntityBaseState(battleSimulator, entity)
{
    /// <summary>
    /// Stays set after the report, since the unit can be updated again before it is removed.
    /// </summary>
    private bool retreatComplete;

    public override void OnEnter() => entity.StartAttackFrame = 0;

    public override void OnUpdate(float dt)
    {
        if (retreatComplete || !entity.IsAlive() || entity.IsUnderHardCc())
            return;
        if (entity.EntityStat.MoveSpeed > 0)
            _battleSimulator.gameMovement.MoveWithNoTarget(entity.Position, entity, dt, 1 - entity.TeamId);

        var castle = _battleSimulator.GetCastle(entity.TeamId);
        // With a castle range of 2 and a unit range of 0.5 the reach is 2.7, or 3.51 from behind.
        var reach = castle.GetCollisionRange() * 1.1f + entity.GetCollisionRange();
        // Nobody is let close from behind, so that side has to reach further.
        if (MathF.Abs(entity.Position.Y) > MathF.Abs(castle.Position.Y))
            reach *= 1.3f;
        if (Vector2.DistanceSquared(entity.Position, castle.ActivePosition(entity.Position)) > reach * reach)
            return;
        retreatComplete = true;
        entity.OnRetreatComplete();
    }

    public override void OnExit()
    {
        // The next state must not inherit a target or a leftover step.
        entity.EnemyTargetuid = 0;
        entity.EntityStat.moveData.preferredMoveVector = Vector2.Zero;
    }
}
