/*
 * Strikes and stuns enemies in range on arrival, and stuns whomever she hits later. OnDeploy reads
 * the values, picks the victims and books one Strike for each; DealDamageToEnemy adds the stun of
 * ordinary blows.
 */
namespace Quarvel.Simulation;

/// Arrives with a strike that stuns everybody near her, and stuns with every blow.
public class Hero0Entity : BaseMeleeTroopEntity
{
    private const int DeployRow = 600;
    private const int AttackRow = 700;
    private const float StrikeDelay = 0.2f;

    private float damageDeploy;
    private float damageRangeDeploy;
    private float stunDurationDeploy;
    private float stunDurationPerAttack;

    public override void OnDeploy()
    {
        base.OnDeploy();
        damageDeploy = Config.GetSkillSpellValue(DeployRow, SkillValueType.Damage, cardLevel);
        damageRangeDeploy = Config.GetSkillSpellValue(DeployRow, SkillValueType.Radius, cardLevel);
        stunDurationDeploy = Config.GetSkillSpellValue(DeployRow, SkillValueType.StunDuration, cardLevel);
        stunDurationPerAttack = Config.GetSkillSpellValue(AttackRow, SkillValueType.StunDuration, cardLevel);
        // Read at level 1, so the card's level does not change the number of victims.
        var mostVictims = (int)Config.GetSkillSpellValue(DeployRow, SkillValueType.TargetCount, 1);

        // Chosen now but struck 0.2 seconds later: whoever walks off is still hit, and whoever
        // walks in is spared.
        var victims = _pickTargetModule.GetListEntityInRange(PositionInCirSystem, 1 - TeamId, damageRangeDeploy, mostVictims, true);
        for (var i = victims.Count - 1; i >= 0; i--)
            _battleSimulator.AddCallback(this, StrikeDelay, Strike, victims[i].EntityId);
    }

    private void Strike(float elapsedTimeFromStartOfFrame, int victimUid)
    {
        // The callback carries an id, since the victim may be dead or gone by then.
        var victim = _battleSimulator.GetEntity(victimUid);
        if (victim is null || !victim.IsAlive() || !victim.IsTargetable(true))
            return;
        // Goes past DealDamageToEnemy, so the stun of ordinary blows is not added to this one.
        victim.OnTakenDamage(new DamageData(EntityId, damageDeploy, elapsedTimeFromStartOfFrame));
        victim.TakeEffect(new StunEffect(victim, stunDurationDeploy));
    }

    public override void DealDamageToEnemy(BaseGameEntity enemyEntity, DamageData damageData)
    {
        base.DealDamageToEnemy(enemyEntity, damageData);
        enemyEntity.TakeEffect(new StunEffect(enemyEntity, stunDurationPerAttack));
    }
}
