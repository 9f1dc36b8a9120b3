/*
 * Works out how far and which way a unit wants to go in one frame, and stores that as its
 * preferred move vector; the position itself is not touched. Without a target a unit follows the
 * direction codes of its lane, cell by cell. With one it goes straight if it flies or nothing lies
 * between, and else along a path of corner cells kept in its move data. When the target or the
 * path is missing, it falls back to the lane.
 */
using System.Numerics;

namespace Quarvel.Simulation;

public partial class GameMovement
{
    /// Follows the lane, toward the enemy for the unit's own team, home for the other one.
    public void MoveWithNoTarget(Vector2 curPos, BaseGameEntity entity, float dt, int teamIdDirection)
    {
        var isGround = entity.EntityStat.configData.Isground;
        var grid = isGround ? groundPathGrid : skyPathGrid;
        var forward = teamIdDirection == 1 ? Down : Up;
        var budget = entity.EntityStat.MoveSpeed * dt;
        var cell = GetCurrentCellIndex(curPos);
        var point = curPos;
        // One frame may span several cells, each with its own direction: a budget of 1 over cells
        // 0.4 wide is spent as 0.4, 0.4 and 0.2.
        while (budget > 0)
        {
            var d = GetPathGridDirCode(cell, grid, teamIdDirection);
            if (isGround)
                d = Redirect(cell, d, forward);
            if (d == None)
                break;
            cell = Step(cell, d);
            var step = Math.Min(budget, dirsInt[d].x != 0 ? cellWidthInWorldUnit : cellHeightInWorldUnit);
            point += dirs[d] * step;
            budget -= step;
        }
        entity.EntityStat.moveData.preferredMoveVector = point - curPos;
    }

    /// <summary>
    /// A building's mark goes before the lane. Where two buildings stand side by side, the Right
    /// marks of one can meet the Left marks of the other; the unit then goes forward between them.
    /// </summary>
    private int Redirect((int x, int y) cell, int d, int forward)
    {
        if (towerRedirectGrid[cell.x, cell.y] != None)
            d = towerRedirectGrid[cell.x, cell.y];
        var next = Step(cell, d);
        // Two marked cells that point at each other would hold the unit for ever.
        return towerRedirectGrid[next.x, next.y] != None && d == Opposite(towerRedirectGrid[next.x, next.y]) ? forward : d;
    }

    /// Toward the unit's target; melee units go to the nearer side of it, not onto it.
    public void MoveTowardTarget(Vector2 curPos, BaseGameEntity entity, float dt)
    {
        var target = entity._battleSimulator.GetEntity(entity.EnemyTargetuid);
        if (target is null)
        {
            MoveWithNoTarget(curPos, entity, dt, entity.TeamId);
            return;
        }
        var aim = target.ActivePosition(entity.Position);
        if (!entity.EntityStat.configData.Isranger && target.TroopType != TroopType.Castle)
        {
            var offset = new Vector2(target.GetCollisionRange() + entity.GetCollisionRange() + 0.03f, 0);
            var toRight = Vector2.DistanceSquared(curPos, aim + offset);
            var toLeft = Vector2.DistanceSquared(curPos, aim - offset);
            // Nearly in line with the target, small shifts would flip the side. The 0.12 outweighs
            // any difference below 0.1, so the target's team alone decides: left of a target of
            // team 0, right of any other.
            if (MathF.Abs(toRight - toLeft) < 0.1f)
                toRight += target.TeamId == 0 ? 0.12f : -0.12f;
            aim = toRight < toLeft ? aim + offset : aim - offset;
        }
        MoveTowardTarget(curPos, entity, aim, dt);
    }

    public void MoveTowardTarget(Vector2 curPos, BaseGameEntity entity, Vector2 enemyPos, float dt)
    {
        var moveData = entity.EntityStat.moveData;
        var way = enemyPos - entity.Position;
        var distance = SimulatorTools.Length(way);
        var dir = way / distance;
        var budget = moveData.GetCurrentSpeed() * dt;

        // At distance zero dir is of no use, but it is not needed either: the line check tests no
        // point, and the unit simply ends at the target.
        if (!entity.EntityStat.configData.Isground || !HasObstacleBtwPositions(entity.Position, dir, distance))
            moveData.preferredMoveVector = distance <= budget ? enemyPos - curPos : dir * budget;
        else
            WalkAround(curPos, entity, enemyPos, budget, dt);
    }

    private void WalkAround(Vector2 curPos, BaseGameEntity entity, Vector2 enemyPos, float budget, float dt)
    {
        var moveData = entity.EntityStat.moveData;
        var start = GetCurrentCellIndex(curPos);
        var goal = GetCurrentCellIndex(enemyPos);
        if (start == goal)
        {
            moveData.preferredMoveVector = enemyPos - curPos;
            return;
        }

        var path = moveData.path ??= new Queue<(int x, int y)>();
        // Until the countdown has run out the unit keeps to the rest of its old path, even if the
        // target has moved to another cell.
        if (moveData.countdownFindPath <= 0)
        {
            moveData.countdownFindPath = BattleConfigs.delayFindPath;
            // Both ends are led off map obstacles but may still lie under a building, which the
            // search accepts for its start and its goal.
            findPathModule.FindPath(GetNearestNonObstacleCellIndex(start), GetNearestNonObstacleCellIndex(goal), path);
        }
        if (path.Count == 0)
        {
            MoveWithNoTarget(curPos, entity, dt, entity.TeamId);
            return;
        }

        var from = curPos;
        while (true)
        {
            var centre = GetPosFromCellIndex(path.Peek());
            var way = centre - from;
            var length = SimulatorTools.Length(way);
            if (budget <= length)
            {
                moveData.preferredMoveVector = way / length * budget;
                // Near enough to count as reached, so that the next call heads for the following
                // corner.
                if (length < 0.3f)
                    path.Dequeue();
                return;
            }
            path.Dequeue();
            if (path.Count == 0)
            {
                moveData.preferredMoveVector = way;
                return;
            }
            from = centre;
            budget -= length;
        }
    }
}
