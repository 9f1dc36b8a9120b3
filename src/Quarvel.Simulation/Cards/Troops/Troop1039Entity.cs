/*
 * Treats one pool of hp as several children with equal shares. After the base update StartTracking
 * removes a child when the hp has fallen to the next share, and sets the hp to that share.
 * OnTakenDamage caps each blow, and OnDealdam scales the damage by the children left. This
 * tracking starts when deployment completes and stops at death.
 */
namespace Quarvel.Simulation;

/// Several who fight as one: each blow can take only one of them out.
public class Troop1039Entity : BaseMeleeTroopEntity
{
    private const float MostPerBlow = 0.34f;
    private const float FlagPause = 0.2f;

    private int childCountOrigin = 1;
    private int childCountTracking;
    /// <summary>
    /// The full maximum at deployment; shares are measured against it, whatever later happens to
    /// EntityStat.hp.
    /// </summary>
    private float hpValueOrigin;
    private float sendingFlagCountdown;
    private bool skillActivate;

    private float ShareLeft => (float)childCountTracking / childCountOrigin;

    public override void OnDeployComplete()
    {
        base.OnDeployComplete();
        childCountOrigin = childCountTracking = Math.Max(1, (int)SkillValue(SkillValueType.Count));
        hpValueOrigin = EntityStat.hp.originalValue;
        SetCustomValue(0, EntityCustomValueType.valueSmallerThan_2);
        skillActivate = true;
    }

    public override void Update(float dt)
    {
        base.Update(dt);
        if (!skillActivate)
            return;
        if (State != CharacterState.Deploy)
            StartTracking();
        if (sendingFlagCountdown > 0)
            sendingFlagCountdown -= dt;
        // Whoever missed the leap learns how many are gone.
        if (GetCustomValue() == 0 && childCountTracking < childCountOrigin)
            SetCustomValue(1 + childCountOrigin - childCountTracking, EntityCustomValueType.valueSmallerThan_16);
    }

    private void StartTracking()
    {
        // Of three children the first goes at two thirds of the hp, the second at one third; the
        // last goes only with the entity.
        if (childCountTracking < 2 || EntityStat.hp.workValue / hpValueOrigin > (float)(childCountTracking - 1) / childCountOrigin)
            return;
        // A blow that killed them all leaves nobody to carry on.
        if (!IsAlive())
            return;
        childCountTracking--;
        // With 300 hp and three children, a fall to 190 leaves two children and sets the hp to
        // 200.
        EntityStat.hp.SetValue(ShareLeft * hpValueOrigin);
        EntityStat.reverseMaxHp = 1 / EntityStat.hp.originalValue;
        if (sendingFlagCountdown > 0)
            return;
        SetCustomValue(1, EntityCustomValueType.valueSmallerThan_2);
        sendingFlagCountdown = FlagPause;
    }

    /// <summary>
    /// With 300 hp a blow takes 102 at most, just over the share of one child in three.
    /// </summary>
    public override void OnTakenDamage(DamageData damageData) =>
        base.OnTakenDamage(skillActivate
            ? new DamageData(damageData.FromUid, Math.Min(damageData.Value, MostPerBlow * hpValueOrigin), 0)
            : damageData);

    public override void OnDealdam(float elapsedTimeFromStartOfFrame, int targetUid)
    {
        if (_battleSimulator.GetEntity(EnemyTargetuid) is { } target && target.IsTargetable(false))
            DealDamageToEnemy(target, new DamageData(EntityId, EntityStat.damage.originalValue * ShareLeft, elapsedTimeFromStartOfFrame));
    }

    public override void OnDead()
    {
        skillActivate = false;
        base.OnDead();
    }
}
