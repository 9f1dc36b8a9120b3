/*
 * Pushes back each enemy it damages, and strikes all it can attack in range when it dies with
 * LeavesNow set. Explode uses the same DealDamageToEnemy as ordinary hits, so the last blow pushes
 * too.
 */
namespace Quarvel.Simulation;

/// Each note blows enemies back, and the last one is the loudest.
public class Troop1034Entity : Troop1002Entity
{
    private float GetKnockbackDistance() => SkillValue(SkillValueType.KnockBackDistance, cardLevel);

    private float GetKnockbackDuration() => SkillValue(SkillValueType.KnockBackDuration, cardLevel);

    public override void DealDamageToEnemy(BaseGameEntity enemyEntity, DamageData damageData)
    {
        base.DealDamageToEnemy(enemyEntity, damageData);
        // Points from the tower to the enemy, so the push leads away from it.
        var away = GameVector.GetNormalizedDirectionVector(Position, enemyEntity.Position);
        enemyEntity.TakeEffect(new KnockbackEffect(
            enemyEntity, this, EntityStat.configData.Damageradius, away, GetKnockbackDistance(), GetKnockbackDuration()));
    }

    public override void OnDead()
    {
        if (LeavesNow)
            Explode();
        base.OnDead();
    }

    private void Explode()
    {
        if (_battleSimulator.Log.IsDebugOn)
            Log($"1034 OnDead at frame: {_battleSimulator.FrameCount}");
        // The other side's team is 1 - TeamId. The 9999 stands for as good as no limit on victims.
        var victims = _pickTargetModule.GetListEntityInRange(PositionInCirSystem, 1 - TeamId, EntityStat.configData.Damageradius, 9999, false);
        for (var i = victims.Count - 1; i >= 0; i--)
            if (CanAttack(victims[i]))
                DealDamageToEnemy(victims[i], GetDamageData(victims[i].TroopType, 0));
    }
}
