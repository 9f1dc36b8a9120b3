/*
 * Hits with a circle instead of a single blow. Its centre lies one radius ahead toward the current
 * target, so with a radius of 2 it reaches from the hero to 4 ahead. Without a target nobody is
 * hit, and targetUid plays no part.
 */
namespace Quarvel.Simulation;

/// One wide sweep hits everybody in front of him.
public class Hero5Entity : BaseMeleeTroopEntity
{
    public override void OnDealdam(float elapsedTimeFromStartOfFrame, int targetUid)
    {
        if (_battleSimulator.GetEntity(EnemyTargetuid) is not { } target)
            return;
        var radius = EntityStat.configData.Damageradius;
        var ahead = GameVector.GetNormalizedDirectionVector(PositionInCirSystem, target.ActivePositionInCirSystem(PositionInCirSystem));
        var victims = PickNearEnemiesInRange(PositionInCirSystem + ahead * radius, radius, true);
        for (var i = victims.Count - 1; i >= 0; i--)
            if (CanAttack(victims[i]))
                DealDamageToEnemy(victims[i], GetDamageData(victims[i].TroopType, elapsedTimeFromStartOfFrame));
    }
}
