/*
 * Stuns those it hits and sends each shot on to a second enemy near the main target. During an
 * attack Update chooses that enemy and publishes its id, and OnDealdam schedules HitExtraTarget
 * for it before the main hit is dealt. The second hit goes through DealDamageToEnemy, so it stuns
 * too.
 */
using System.Numerics;

namespace Quarvel.Simulation;

/// His marbles stun, and jump on to a second enemy.
public class Troop1038Entity : BaseRangerTroopEntity
{
    private float scanTargetRadius;
    private float stunDuration;
    /// <summary>
    /// 0 means that there is no second target.
    /// </summary>
    private int extraTargetId;
    private Action<float, int>? hitExtraTarget;

    public override void Init(BattleSimulator simulator)
    {
        base.Init(simulator);
        scanTargetRadius = SkillValue(SkillValueType.Radius, cardLevel);
        stunDuration = SkillValue(SkillValueType.StunDuration, cardLevel);
    }

    public override void OnTriggerEngage()
    {
        base.OnTriggerEngage();
        extraTargetId = 0;
    }

    public override void Update(float dt)
    {
        // While a dead second target can still be looked up its id is kept, so the shot does not
        // switch to somebody else; OnTriggerEngage clears it.
        var hasJustDied = _battleSimulator.GetEntity(extraTargetId) is { } extraTarget && !extraTarget.IsAlive();
        if (!hasJustDied && State == CharacterState.Attack && _battleSimulator.GetEntity(EnemyTargetuid) is { } target)
            extraTargetId = PickExtraTarget(target.ActivePositionInCirSystem(PositionInCirSystem));
        if (extraTargetId > 0)
            SetCustomValue(extraTargetId, EntityCustomValueType.valueSmallerThan_256);
        base.Update(dt);
    }

    private int PickExtraTarget(Vector2 center)
    {
        // The distances are squared, so 9999 admits enemies up to almost 100 units away.
        var (nearest, shortest) = (0, 9999f);
        var enemies = _pickTargetModule.GetListEntityInRange(center, 1 - TeamId, scanTargetRadius, 100, false);
        for (var i = enemies.Count - 1; i >= 0; i--)
        {
            var distance = Vector2.DistanceSquared(center, enemies[i].PositionInCirSystem);
            // The main target lies in the searched circle itself and has to be left out.
            if (enemies[i].EntityId != EnemyTargetuid && distance < shortest)
                (nearest, shortest) = (enemies[i].EntityId, distance);
        }
        return nearest;
    }

    public override void DealDamageToEnemy(BaseGameEntity enemyEntity, DamageData damageData)
    {
        enemyEntity.TakeEffect(new StunEffect(enemyEntity, stunDuration));
        base.DealDamageToEnemy(enemyEntity, damageData);
    }

    public override void OnDealdam(float elapsedTimeFromStartOfFrame, int targetUid)
    {
        ForceUpdate_ModuleTracTargetPosition();
        DealDamageToExtraEnemy(GetTargetPosition_ModuleTracTargetPosition(targetUid));
        base.OnDealdam(elapsedTimeFromStartOfFrame, targetUid);
    }

    private void DealDamageToExtraEnemy(Vector2 center)
    {
        if (_battleSimulator.GetEntity(extraTargetId) is not { } extraTarget || !extraTarget.IsAlive() || !extraTarget.IsTargetable(false))
            return;
        // Measured from the main target, not from the shooter: 3 units at speed 6 arrive 0.5
        // later.
        var flight = SimulatorTools.Length(extraTarget.PositionInCirSystem - center) / EntityStat.configData.Projectilespeed;
        _battleSimulator.AddCallback(this, flight, hitExtraTarget ??= HitExtraTarget, extraTargetId);
    }

    private void HitExtraTarget(float elapsedTimeFromStartOfFrame, int uid)
    {
        // Checked again on arrival, since the target may have died or become untargetable during
        // the flight.
        if (_battleSimulator.GetEntity(uid) is { } target && target.IsAlive() && target.IsTargetable(false))
            DealDamageToEnemy(target, GetDamageData(target.TroopType, elapsedTimeFromStartOfFrame));
    }
}
