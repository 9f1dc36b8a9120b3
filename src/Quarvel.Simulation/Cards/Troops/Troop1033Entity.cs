/*
 * Moves the heroes and troops it hits further away, then deals the usual damage. Init reads
 * distance and duration at the card's level, and DealDamageToEnemy passes the spot chosen by
 * FindLanding to a TeleportEffect.
 */
using System.Numerics;

namespace Quarvel.Simulation;

/// Whoever he hits is suddenly somewhere else.
public class Troop1033Entity : Troop1001Entity
{
    private float teleportRange;
    private float teleportDuration;

    public override void Init(BattleSimulator simulator)
    {
        base.Init(simulator);
        teleportRange = SkillValue(SkillValueType.TeleportDistance, cardLevel);
        teleportDuration = SkillValue(SkillValueType.Duration, cardLevel);
    }

    public override void DealDamageToEnemy(BaseGameEntity enemyEntity, DamageData damageData)
    {
        if (enemyEntity.TroopType is TroopType.Hero or TroopType.Troop)
            enemyEntity.TakeEffect(new TeleportEffect(enemyEntity, teleportDuration, FindLanding(enemyEntity)));
        base.DealDamageToEnemy(enemyEntity, damageData);
    }

    private Vector2 FindLanding(BaseGameEntity enemy)
    {
        // The spot lies on the line from the shooter through the victim, teleportRange beyond the
        // victim.
        var landing = Field.Clamp(enemy.Position + GameVector.GetNormalizedDirectionVector(Position, enemy.Position) * teleportRange);
        var movement = _battleSimulator.gameMovement;
        // Only ground units need a free cell; others may land on an obstacle.
        if (!enemy.EntityStat.configData.Isground || !movement.HasObstacle(landing))
            return landing;
        return Field.Clamp(movement.GetPosFromCellIndex(movement.GetNearestNonObstacleCellIndex(movement.GetCurrentCellIndex(landing))));
    }
}
