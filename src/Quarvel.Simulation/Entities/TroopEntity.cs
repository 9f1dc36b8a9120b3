/*
 * Adds to the base entity what a fighting unit needs: hits with splash, retreat orders and the
 * mana paid for coming home. Update refreshes the tracked target positions first, and OnDealdam
 * later centres its splash on them. Orders go straight to the state controller, or wait on
 * inputStack while the unit is under control, until TroopUnderHardCc takes the newest.
 */
using System.Numerics;

namespace Quarvel.Simulation;

/// A unit that fights, retreats on order and remembers where its targets stood.
public class TroopEntity : BaseGameEntity
{
    /// <summary>
    /// Made by the first call of TrackTargetPosition; null means that nothing has been tracked.
    /// </summary>
    private TrackTargetPositionModule? _trackTargetPositionModule;

    public override void Update(float dt)
    {
        // Comes before the base update, so that whatever runs there reads this tick's positions.
        ForceUpdate_ModuleTracTargetPosition();
        EntityStat.moveData.countdownFindPath -= dt;
        base.Update(dt);
    }

    public void TrackTargetPosition(int uid) =>
        (_trackTargetPositionModule ??= new TrackTargetPositionModule(_battleSimulator, this)).AddTarget(uid);

    public void ForceUpdate_ModuleTracTargetPosition() => _trackTargetPositionModule?.Update();

    /// Where the target was last seen, in circle coordinates; far outside the field for one that was never tracked.
    public Vector2 GetTargetPosition_ModuleTracTargetPosition(int uid) =>
        _trackTargetPositionModule?.GetTargetPosition(uid) ?? TrackTargetPositionModule.OutsideTheField;

    /// One of this card's own numbers; most hold at every level and are read at the first.
    protected float SkillValue(SkillValueType type, int level = 1) => Config.GetSkillSpellValue(CardId, type, level);

    public override void CustomAttackBehavior() => attackModule?.OnAttack(EnemyTargetuid);

    /// The moment of the hit: the target first, then everyone else within the card's damage radius.
    public virtual void OnDealdam(float elapsedTimeFromStartOfFrame, int targetUid)
    {
        var target = _battleSimulator.GetEntity(targetUid);
        // The target may be gone when the hit lands. Then only the direct damage falls away; the
        // splash still goes off at its last known place.
        if (target is not null && target.IsTargetable(false))
            DealDamageToEnemy(target, GetDamageData(target.TroopType, elapsedTimeFromStartOfFrame));

        var radius = EntityStat.configData.Damageradius;
        if (radius <= 0)
            return;
        // Units may have moved since this unit's own update, so the centre is read afresh.
        ForceUpdate_ModuleTracTargetPosition();
        var centre = GetTargetPosition_ModuleTracTargetPosition(targetUid);
        var victims = PickTargetModuleForDealDamage.GetListEntityInRange(centre, 1 - TeamId, radius, 9999, false);
        // The list runs from newest to oldest, so walking it backward hurts the oldest unit first.
        for (var i = victims.Count - 1; i >= 0; i--)
        {
            var victim = victims[i];
            // The main target has had its damage already. The list goes by team and range alone,
            // and may hold mana drops or units that this one can't attack.
            if (victim.EntityId != targetUid && CanAttack(victim))
                DealDamageToEnemy(victim, GetDamageData(victim.TroopType, elapsedTimeFromStartOfFrame));
        }
    }

    public virtual void DealDamageToEnemy(BaseGameEntity enemyEntity, DamageData damageData) =>
        enemyEntity.OnTakenDamage(damageData);

    public virtual DamageData GetDamageData(TroopType targetType, float delayDealDamage) =>
        new(EntityId, EntityStat.GetDamageValue(targetType), delayDealDamage);

    public override void OnDeploy()
    {
        if (TroopType == TroopType.Hero)
            _battleSimulator.eventBus.Publish(new HeroDeployToBattleField(TeamId, EntityId));
    }

    public override void OnDead()
    {
        if (TroopType == TroopType.Hero && LeavesNow)
            _battleSimulator.eventBus.Publish(new HeroBackToCastleEvent(TeamId, isDead: true));
        base.OnDead();
    }

    public override void OnRetreat()
    {
        // A dead or deploying unit drops the order for good; it is not stored for later.
        if (!IsAlive() || State == CharacterState.Deploy)
            return;
        // Changing state here would end the control early, so the order waits on the stack.
        if (State == CharacterState.UnderControlled)
            inputStack.Push(UserInputType.Retreat);
        else
            _fsmController.OnRetreat();
    }

    public override void OnCancelRetreat()
    {
        if (!IsAlive() || State == CharacterState.Deploy)
            return;
        if (State == CharacterState.UnderControlled)
            inputStack.Push(UserInputType.CancelRetreat);
        else
            _fsmController.OnCancelRetreat();
    }

    public override void OnRetreatComplete()
    {
        // The unit's own state is still running its update when this is called, so the removal is
        // set for the next frame.
        removeAtFrame = _battleSimulator.FrameCount + 1;
        _battleSimulator.AddMana(TeamId, GetRetreatMana());
        if (TroopType == TroopType.Hero)
            _battleSimulator.eventBus.Publish(new HeroBackToCastleEvent(TeamId, isDead: false));
    }

    public override float GetRetreatMana()
    {
        if (isSummoned)
            return 0;
        var card = EntityStat.configData;
        var share = EntityStat.HpPercent();
        var factor = Config.GetRetreatManaReturnValue();
        // Each unit of a card returns its part of the cost. With a factor of 0.5, a cost of 6,
        // three units and half health, one brings 0.5 * 6 * 0.5 / 3 = 0.5 mana. A count of zero is
        // taken as one.
        var mana = factor * card.Manacost * share / Math.Max(card.Count, 1);
        if (_battleSimulator.Log.IsDebugOn)
        {
            Log($"Retreat: mana cost:{card.Manacost}");
            Log($"Retreat: HpPercent: {share}");
            Log($"Retreat: GetRetreatManaReturnValue{factor}");
            Log($"Retreat mana: {mana}");
        }
        return mana;
    }
}
