/*
 * Replaces the single hit with damage to each attackable enemy in the damage radius, which is
 * widened by its own collision range.
 */
namespace Quarvel.Simulation;

/// Whirls around: each turn hits everybody near her.
public class Troop2000Entity : BaseMeleeTroopEntity
{
    public override void OnDealdam(float elapsedTimeFromStartOfFrame, int targetUid)
    {
        var victims = PickEnemyTargetsInRange(EntityStat.configData.Damageradius + GetCollisionRange(), true);
        for (var i = victims.Count - 1; i >= 0; i--)
            if (CanAttack(victims[i]))
                victims[i].OnTakenDamage(GetDamageData(victims[i].TroopType, elapsedTimeFromStartOfFrame));
    }
}
