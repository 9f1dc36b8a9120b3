using System.Numerics;

namespace Quarvel.Simulation;

/// Answers who is within a range of a point. Points are in circle coordinates; lists run from the newest unit to the oldest.
public class PickTargetModule(BattleSimulator simulator)
{
    public bool HasEnemyInRange(BaseGameEntity? center, float range, bool trueSight) =>
        center is not null && HasAnyTargetInRange(center, range, 1 - center.TeamId, false);

    public bool HasAnyTargetInRange(BaseGameEntity centerEntity, float range, int targetTeamId, bool trueSight)
    {
        var units = simulator.EntityDataList;
        for (var i = units.Count - 1; i >= 0; i--)
        {
            var unit = units[i];
            var center = centerEntity.ActivePositionInCirSystem(unit.PositionInCirSystem);
            if (IsThisTargetAvailableToPick(center, unit, targetTeamId, range, trueSight))
                return true;
        }
        return false;
    }

    /// The list is good for this tick only.
    public List<BaseGameEntity> GetListEntityInRange(Vector2 center, int targetTeamId, float range, int maxTargetCount, bool trueSight)
    {
        var found = simulator.RentList();
        var units = simulator.EntityDataList;
        for (var i = units.Count - 1; i >= 0; i--)
        {
            if (!IsThisTargetAvailableToPick(center, units[i], targetTeamId, range, trueSight))
                continue;
            found.Add(units[i]);
            if (--maxTargetCount == 0)
                break;
        }
        return found;
    }

    /// The nearest one that the attacker can hit, of those that a list in range would hold.
    public BaseGameEntity? PickNearestEnemy(BaseGameEntity attacker, Vector2 center, float range, bool trueSight)
    {
        BaseGameEntity? nearest = null;
        var shortest = float.MaxValue;
        var left = attacker.GetTargetCount();
        var units = simulator.EntityDataList;
        for (var i = units.Count - 1; i >= 0; i--)
        {
            var unit = units[i];
            if (!IsThisTargetAvailableToPick(center, unit, 1 - attacker.TeamId, range, trueSight))
                continue;
            var distance = attacker.SquareDistanceSelfToOtherEntity(unit);
            if (distance <= shortest && attacker.CanAttack(unit))
            {
                shortest = distance;
                nearest = unit;
            }
            if (--left == 0)
                break;
        }
        return nearest;
    }

    /// Everybody of a team that a line touches, targetable or not; field coordinates.
    public List<BaseGameEntity> GetListEntities(Vector2 startPos, Vector2 endPos, int targetTeamId, float collisionRadius)
    {
        var found = simulator.RentList();
        var units = simulator.EntityDataList;
        for (var i = units.Count - 1; i >= 0; i--)
        {
            var unit = units[i];
            if (unit.TeamId != targetTeamId || IsNeverATarget(unit.TroopType))
                continue;
            var reach = unit.GetCollisionRange() + collisionRadius;
            // A long hall is met where the line crosses it, not before its end.
            var place = unit.ActivePosition(Field.Clamp(GetPointAtHeight(startPos, endPos, unit.Position.Y)));
            var squaredDistance = GameVector.SquareDistancePointSegment(
                place.X, place.Y, startPos.X, startPos.Y, endPos.X, endPos.Y);
            if (squaredDistance <= reach * reach)
                found.Add(unit);
        }
        return found;
    }

    public bool IsThisTargetAvailableToPick(Vector2 center, BaseGameEntity target, int targetTeamId, float range, bool trueSight) =>
        // Mana drops belong to whoever takes them.
        (target.TeamId == targetTeamId || target.TroopType == TroopType.ManaDrop)
        && !IsNeverATarget(target.TroopType)
        && CheckTargetInCenterRange(center, range, target.ActivePositionInCirSystem(center), target.GetCollisionRange())
        && target.IsTargetable(trueSight);

    public virtual bool CheckTargetInCenterRange(Vector2 center, float rangeValue, Vector2 targetPoint, float targetCollisionRange)
    {
        var reach = rangeValue + targetCollisionRange;
        return Vector2.DistanceSquared(center, targetPoint) <= reach * reach;
    }

    /// The end that is nearer, if the line doesn't come there.
    private static Vector2 GetPointAtHeight(Vector2 startPos, Vector2 endPos, float y) =>
        startPos.Y == endPos.Y
            ? endPos
            : startPos + (endPos - startPos) * Math.Clamp((y - startPos.Y) / (endPos.Y - startPos.Y), 0, 1);

    public static bool IsNeverATarget(TroopType type) =>
        type is TroopType.Spell or TroopType.HeroSkill or TroopType.ManaSpring or TroopType.CrystalArcane;
}
